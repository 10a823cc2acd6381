/*
 * A hidden area that breaks when any one slot of its rim has taken the set number of hits. Setup
 * finds the rim, prepares the view and registers the field with the system, which then reports
 * hits through TryApplyBoundaryDamage. The hit that reaches the limit marks the field and starts
 * Destroying, which plays the effects, tells the scene and kills the field. Damage is counted per
 * rim slot and isn't added up across the field.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Covers slots whose chips can be seen, but not reached. Each slot of its rim counts the hits beside and on it; when one of them has taken
/// enough, the whole field is gone.
/// </summary>
public sealed class UskoEnergyField : BaseHiddenArea
{
    [Inject] private EnergyFieldsSystem _energyFieldsSystem = null!;
    [Authored] private ISoundData? _destroyingSound = null;
    [Authored] private ISoundData? _hitSound = null;
    [Authored] private ISoundData? _pressSound = null;
    [Authored] private float _destroyingDelay = 0;
    [Authored] private UskoEnergyFieldView? _view = null;
    [Authored] private int _boundaryMaxDamage = 5;

    private readonly List<Slot> _boundarySlots = [];
    /// <summary>
    /// Has an entry for each rim slot, starting at 0, so having a key is also the test for being on
    /// the rim.
    /// </summary>
    private readonly Dictionary<Int2, int> _boundaryDamageByPosition = [];
    private readonly Dictionary<Int2, EnergyFieldBorderTileIndex> _boundaryTileIndexByPosition = [];

    public IReadOnlyList<Slot> BoundarySlots => _boundarySlots;

    public override void Setup(HiddenAreaLevelData data)
    {
        base.Setup(data);
        _view ??= SceneObject.GetComponentInChildren<UskoEnergyFieldView>(includeInactive: true);
        // Must come before the view and the system are told, as both are given the rim slots found
        // here.
        FindBoundary();
        _view?.Setup(this);
        _view?.SetBoundarySlots(_boundarySlots, _boundaryMaxDamage);
        _energyFieldsSystem.AddEnergyField(this);
    }

    /// <summary>What lies under the field stays in sight.</summary>
    public override void PostFieldInitialize() => OccupiedSlots.ForEach(ShowSlotContents);

    public bool TryApplyBoundaryDamage(Slot? slot)
    {
        SoundModule.PlaySound(_hitSound);
        if (slot is null || IsMarkedForDestroy || IsDestroying || !_boundaryDamageByPosition.TryGetValue(slot.position, out var damage))
            return false;
        _boundaryDamageByPosition[slot.position] = ++damage;
        if (_view is not null)
        {
            // The damage is already raised here. With a limit of 5, the fourth hit passes true,
            // because one more will end the field.
            _view.PlayHitShakeViewAsync(isLastStage: damage + 1 == _boundaryMaxDamage).Forget();
            _view.PlayFirstHitPresentation(slot, damage);
            _view.SetBoundaryDamage(slot, damage, _boundaryMaxDamage);
        }
        if (damage >= _boundaryMaxDamage)
        {
            // Marked before the destruction starts, so further hits are refused and can't start it
            // again.
            IsMarkedForDestroy = true;
            PlayDestroying();
        }
        return true;
    }

    /// <summary>Whether one more hit on the slot ends the field. Answers false where the slot is not on its rim.</summary>
    public bool TryGetBoundaryLastHitStateForSlot(int x, int y, out bool isLastHit)
    {
        // With a limit of 0 or less, no slot counts as rim here.
        var isBoundary = _boundaryDamageByPosition.TryGetValue(new Int2(x, y), out var damage) && _boundaryMaxDamage > 0;
        isLastHit = isBoundary && damage + 1 == _boundaryMaxDamage;
        return isBoundary;
    }

    /// <summary>Whether one more hit anywhere could end the field.</summary>
    public bool IsClusterLastHit() => _boundaryMaxDamage > 0 && _boundaryDamageByPosition.ContainsValue(_boundaryMaxDamage - 1);

    public bool TryGetBoundaryTileIndex(Slot slot, out EnergyFieldBorderTileIndex index) =>
        _boundaryTileIndexByPosition.TryGetValue(slot.position, out index);

    /// <summary>
    /// Gives 0 for an untouched rim slot and also for a slot off the rim; IsBoundarySlot tells them
    /// apart.
    /// </summary>
    public int GetBoundaryDamage(Slot slot) => _boundaryDamageByPosition.GetValueOrDefault(slot.position);

    public bool IsBoundarySlot(Slot slot) => _boundaryDamageByPosition.ContainsKey(slot.position);

    public void PlayTapFieldReactionAnimation(Slot tappedSlot)
    {
        SoundModule.PlaySound(_pressSound);
        _view?.PlayFieldTapReactionAnimation(tappedSlot);
    }

    public override IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        _view?.PlayDestroyEffect();
        if (_destroyingDelay > 0)
            yield return new WaitSeconds(_destroyingDelay);
        // Waits for the view's own routine; without a view it yields null and goes on.
        yield return _view?.PlayDestroyPresentationRoutine();
        // Listeners are told before Kill, while the field hasn't yet been killed.
        Match3SceneSubmodule.InvokeHiddenAreaDestroyed(this);
        Kill();
    }

    protected override void OnKill()
    {
        base.OnKill();
        _energyFieldsSystem.RemoveEnergyField(this);
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        // Repeats the removal in OnKill for the case where the scene object goes; a second removal
        // does no harm.
        _energyFieldsSystem.RemoveEnergyField(this);
    }

    private void FindBoundary()
    {
        // Cleared first, so setting the field up again starts with a new rim and no damage.
        _boundarySlots.Clear();
        _boundaryDamageByPosition.Clear();
        _boundaryTileIndexByPosition.Clear();
        // Both corners are inclusive: a field of width 4 from x 2 ends at x 5, hence the minus 1.
        var (min, max) = (LeftBottomSlotPosition, LeftBottomSlotPosition + new Int2(SizeX - 1, SizeY - 1));
        foreach (var slot in OccupiedSlots)
        {
            // Slots inside the field are skipped: a full 3 by 3 field has 8 rim slots and leaves
            // out the middle one.
            if (!EnergyFieldBorderTileIndexMapper.TryGetBoundaryTileIndex(slot.X, slot.Y, min.x, min.y, max.x, max.y, out var index))
                continue;
            _boundarySlots.Add(slot);
            _boundaryDamageByPosition[slot.position] = 0;
            _boundaryTileIndexByPosition[slot.position] = index;
        }
    }
}
