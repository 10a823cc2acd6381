/*
 * Combines a chip that has a pattern with the settings for blowing it up. The authored delays and
 * wave sides serve as defaults, and TryInitExploder readies an exploder with them or with values
 * from the caller. Its bool result tells whether that succeeded, so check it before relying on an
 * explosion.
 */
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus that blows its pattern through an exploder.</summary>
public abstract class BombWithPattern : ChipWithPattern, IBomb
{
    [Authored] protected ExplosionSettings _explosionSettings = new();

    /// <summary>None for a bonus that explodes in its own way.</summary>
    [Authored] protected BasePatternBombExploder? _exploder = null;

    [Authored] protected List<Side> _blowWaveSides = [];
    [Authored] protected float _blowFirstStepDelay = 0;
    [Authored] protected float _blowStepDelay = 0;
    [Authored] protected ISoundData? _matchSound = null;
    [Inject] protected ExplosionImpulseDistributor _explosionImpulseDistributor = null!;

    public ExplosionSettings ExplosionSettings => _explosionSettings;

    /// <summary>The hit that the explosion deals.</summary>
    public HitInfo ExplosionHit { get; set; }

    public virtual bool IsExplodedOnSwap => true;

    public virtual bool IsExplodedOnTapBonusActivation { get; set; } = true;

    /// <summary>
    /// Declared abstract again, which cuts off the inherited reward and forces concrete bonuses to
    /// state their own.
    /// </summary>
    public abstract override int DestroyReward { get; }

    public override void Initialize() => throw new NotImplementedException();

    /// <summary>
    /// Fills in the authored timing and sides. The list is passed by reference, so code that
    /// receives it must not modify it, or later explosions of this bonus would change too.
    /// </summary>
    public bool TryInitExploder(Slot targetSlot, HitInfo currentHit, HitInfo resultHit) =>
        TryInitExploder(targetSlot, currentHit, resultHit, _blowFirstStepDelay, _blowStepDelay, _blowWaveSides);

    public bool TryInitExploder(
        Slot targetSlot, HitInfo currentHit, HitInfo resultHit, float blowFirstStepDelay, float blowStepDelay,
        List<Side> blowWaveSides) => throw new NotImplementedException();

    protected override void SetupResultHit(HitInfo hit) => throw new NotImplementedException();
}
