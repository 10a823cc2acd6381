/*
 * Carries the state of a mix: the two chips, their slots, the explosion settings and the target
 * positions. Prepare receives the chips and Activate is a step of its own, so a mix can exist
 * before it acts. Subclasses must supply Destroying, and may override ProcessDestroying and the
 * effect hook.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>What two bonuses do when they are swapped into each other.</summary>
public abstract class BaseChipMix : ILiveContent, IExploder
{
    [Authored] protected IEffect? mixEffect = null;
    [Authored] protected ISoundData? _awakeSound = null;
    [Authored] protected ISoundData? _destroyingSound = null;
    [Authored] protected ExplosionSettings _explosionSettings = new();
    [Inject] protected Slots _slots = null!;
    [Inject] protected IComeBackLocker _comeBackLocker = null!;
    /// <summary>
    /// Only the reference is readonly: subclasses share this one list and can fill or clear it.
    /// </summary>
    protected readonly List<Int2> _targets = [];

    public ExplosionSettings ExplosionSettings => _explosionSettings;

    public Slots Slots => _slots;

    /// <summary>Where the mix explodes.</summary>
    public Slot? ExplodedSlot { get; set; }

    public Slot? SecondSlot { get; set; }

    public BaseChip? FirstChip { get; set; }

    public BaseChip? SecondChip { get; set; }

    /// <summary>
    /// Falls back to the mix's own position while ExplodedSlot is null, so it can be read before a
    /// slot is set.
    /// </summary>
    public Vector3 BlowCenterPosition => ExplodedSlot is { } slot ? slot.Transform.Position : Transform.Position;

    public virtual IExploder? ParentExploder => null;

    /// <summary>
    /// Each half is true if that chip is missing or its kill has already begun. One chip whose
    /// IsKillInitedOnce is still false makes the whole false; two missing chips, or one missing and
    /// one with true, give true.
    /// </summary>
    protected virtual bool KillCondition => FirstChip is not { IsKillInitedOnce: false } && SecondChip is not { IsKillInitedOnce: false };

    public override void Initialize() => throw new NotImplementedException();

    public virtual void Activate() => throw new NotImplementedException();

    public virtual void Prepare(BaseChip firstChip, BaseChip secondChip) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected abstract IEnumerator Destroying();

    /// <summary>
    /// Empty here, so an override loses nothing if it doesn't call the base.
    /// </summary>
    protected virtual void OnCreateDestroyingEffect(IEffect effect)
    {
    }

    protected virtual IEnumerator ProcessDestroying() => throw new NotImplementedException();
}
