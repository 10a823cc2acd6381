/*
 * Forms the base for chips that explode in a pattern. Readers get the override if one is set and
 * the authored pattern otherwise; Initialize drops the override, so one must be set after it.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A chip with a blow pattern.</summary>
public abstract class ChipWithPattern : BaseChip, IDestroyable, ICarpetFillableContent, IBlowPatternProvider
{
    [Authored] protected BlowPattern _blowPattern = new();
    [Inject] protected Slots _slots = null!;

    /// <summary>For this life of the chip.</summary>
    private BlowPattern? _blowPatternOverride;

    public BlowPattern BlowPattern => _blowPatternOverride ?? _blowPattern;

    public bool IsMarkedForDestroy { get; set; }

    public virtual int DestroyReward => 0;

    public virtual bool CanFillSlotWithCarpet => true;

    public override void Initialize()
    {
        base.Initialize();
        _blowPatternOverride = null;
    }

    /// <summary>
    /// Null goes back to the authored pattern.
    /// </summary>
    public void OverrideBlowPattern(BlowPattern? blowPatternOverride) => _blowPatternOverride = blowPatternOverride;

    /// <summary>Leaves out the area and answers what is left.</summary>
    public void RestrictBlowPattern(HashSet<Int2> restrictedArea, Int2 bombPosition, out List<Int2> resultExplodeArea)
    {
        // Starts from the authored pattern, so restrictions don't add up and an earlier override
        // is replaced.
        resultExplodeArea = _blowPattern.GetPoints(_slots, bombPosition).FindAll(point => !restrictedArea.Contains(point));
        // Patterns hold offsets from the bomb: with the bomb at (3, 4), the point (5, 4) becomes
        // (2, 0).
        _blowPatternOverride = new BlowPattern(_blowPattern, [.. resultExplodeArea.Select(point => point - bombPosition)]);
    }

    public virtual IEnumerator Destroying()
    {
        // As an iterator, this plays the sound only once the caller starts stepping through it.
        SoundModule.PlaySound(_destroyingSound);
        yield break;
    }

    public virtual void SetOverrideExplosionHit(HitInfo hit)
    {
    }
}
