/*
 * Keeps lists of the objects that hold back gravity, input, booster buttons or falling, and
 * answers whether the field has come to rest. A hold lasts while its list has a locker that still
 * exists. IsAnyActivityOnField combines the gravity holds with exploders, generators, slots,
 * contents, flying things and open solutions, and TryGetIsAnyActivityOnFieldReason goes through
 * nearly the same sources to name the first one found. Both get a slot's state from
 * GetSlotActivity. A new source of activity has to be added to both paths, or they will disagree.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Who holds something back, and whether anything still happens on the field.</summary>
public abstract partial class LevelRule
{
    /// <summary>
    /// A list and not a set: a locker added twice is held twice and has to be removed twice.
    /// </summary>
    private readonly List<ILiveContent> _gravityLockers = [];
    private readonly List<ILiveContent> _inputLockers = [];
    private readonly List<ILiveContent> _boostersButtonsLockers = [];
    private readonly List<ILiveContent> _fallingLockers = [];

    public bool IsBoosterButtonsLocked => IsHeld(_boostersButtonsLockers);

    public bool IsFallingBlocked => IsHeld(_fallingLockers);

    /// <summary>On its way to a counter, or back to the field.</summary>
    public bool IsAnythingFlying => _fieldActivity.IsAnyActivity();

    public void AddGravityLocker(ILiveContent locker)
    {
        // The damage of a floor lets chips fall.
        if (locker is not BaseSlotModifier)
            _gravityLockers.Add(locker);
    }

    /// <summary>
    /// Harmless for a locker that AddGravityLocker turned away, since removing what is not in the
    /// list does nothing.
    /// </summary>
    public void RemoveGravityLocker(ILiveContent locker) => Release(_gravityLockers, locker);

    public void AddInputLocker(ILiveContent locker) => _inputLockers.Add(locker);

    public void RemoveInputLocker(ILiveContent locker) => Release(_inputLockers, locker);

    public virtual void AddBoostersButtonsLocker(ILiveContent locker) => _boostersButtonsLockers.Add(locker);

    public void RemoveBoostersButtonsLocker(ILiveContent locker) => Release(_boostersButtonsLockers, locker);

    public void AddFallingLocker(ILiveContent locker) => _fallingLockers.Add(locker);

    public void RemoveFallingLocker(ILiveContent locker) => Release(_fallingLockers, locker);

    /// <summary>A missing condition accepts all.</summary>
    public bool IsAnyActivityOnField(
        Func<IExploder, bool>? exploderCondition = null, Func<ILiveContent, bool>? gravityLockersCondition = null,
        Func<Slot, bool>? slotsCondition = null, Func<BaseSlotContent, bool>? destroyingContentCondition = null) =>
        IsAnythingMoving(exploderCondition, gravityLockersCondition, slotsCondition, destroyingContentCondition) || HasSolution();

    /// <summary>Names the first thing that happens on the field. Energy fields have no name.</summary>
    public bool TryGetIsAnyActivityOnFieldReason(
        [NotNullWhen(true)] out string? reason, Func<IExploder, bool>? exploderCondition = null,
        Func<ILiveContent, bool>? gravityLockersCondition = null, Func<Slot, bool>? slotsCondition = null,
        Func<BaseSlotContent, bool>? destroyingContentCondition = null)
    {
        // The order decides which name is given when several things happen at once. A field where
        // only an energy field is marked for destruction gives false here, though
        // IsAnyActivityOnField gives true.
        reason = FindReason();
        return reason is not null;

        string? FindReason()
        {
            // A missing condition yields null, and null != false is true, so every existing locker
            // counts. The other conditions below work the same way.
            if (_gravityLockers.Find(locker => locker.Exists() && gravityLockersCondition?.Invoke(locker) != false) is { } locker)
                return "gravity_lock_" + Match3AnalyticsActivitySuffix.Format(locker);
            if (_explodersActivityChecker.GetActiveExploders()
                .Find(exploder => exploder.Exists() && exploderCondition?.Invoke(exploder) != false) is { } exploder)
                return "exploder_active_" + Match3AnalyticsActivitySuffix.Format(exploder);
            if (_generatorSystem.IsAnyGeneratorCanGenerate)
                return "generator_can_generate";
            if (_curtainsSystem.IsAnyCurtainMarkedForDestroy())
                return "curtain_marked_for_destroy";
            if (_mosaicsSystem.IsAnyMosaicMarkedForDestroy())
                return "mosaic_marked_for_destroy";
            // Stands before the slots, so a solution is named even while a chip is falling.
            if (HasSolution())
                return "solution_in_field";
            foreach (var slot in _slots.All)
                if (slotsCondition?.Invoke(slot) != false && GetSlotActivity(slot) is { } activity)
                    return activity;
            foreach (var slot in _slots.All)
                if (slot.GetContent().Find(content =>
                    content.Destroyable is { IsDestroying: true } && destroyingContentCondition?.Invoke(content) != false) is { } content)
                    return "content_destroying_" + Match3AnalyticsActivitySuffix.Format(content);
            if (_fallingTargetSlotProvider.IsAnyChipAbleToFallByGravity())
                return "chip_can_fall";
            return _fieldActivity.TryGetFirstActivity(out var first)
                ? "field_activity_" + Match3AnalyticsActivitySuffix.Format(first)
                : null;
        }
    }

    private static bool IsHeld(List<ILiveContent> lockers, Func<ILiveContent, bool>? condition = null)
    {
        // Lockers that no longer exist are passed over, so an object destroyed without releasing
        // its hold does not block the level for good.
        foreach (var locker in lockers)
            if (locker.Exists() && (condition is null || condition(locker)))
                return true;
        return false;
    }

    private static void Release(List<ILiveContent> lockers, ILiveContent locker)
    {
        // Takes out one entry of this locker, then uses the occasion to drop those that no longer
        // exist.
        lockers.Remove(locker);
        lockers.RemoveAll(other => !other.Exists());
    }

    /// <summary>
    /// The first case that fits wins: a slot that swaps while its chip falls is "slot_swapping".
    /// Null means at rest, which IsAnySlotBusy relies on, so a new case here also keeps the field
    /// busy. Permanent blocks are left out because they do not pass, and the field would never
    /// count as at rest.
    /// </summary>
    private static string? GetSlotActivity(Slot slot) =>
        slot.IsSwapping || slot.IsActiveHit ? "slot_swapping"
        : slot.Chip is { Falling.CurrentValue: true } ? "slot_falling"
        : slot.IsFallingInSlotBlocked && !slot.IsFallingInSlotBlockedPermanent ? "slot_falling_bolocked"
        : slot.IsUnderDestroyingLouvers ? "slot_louvers_destroying"
        : null;

    private bool IsGravityLock(Func<ILiveContent, bool>? condition = null) => IsHeld(_gravityLockers, condition);

    /// <summary>
    /// The condition filters exploders alone; marked curtains, mosaics and energy fields count
    /// whatever it says.
    /// </summary>
    private bool IsAnythingExploding(Func<IExploder, bool>? exploderCondition = null) =>
        _explodersActivityChecker.IsAnyExploderActive(exploderCondition)
        || _curtainsSystem.IsAnyCurtainMarkedForDestroy()
        || _mosaicsSystem.IsAnyMosaicMarkedForDestroy()
        || _energyFieldsSystem.IsAnyEnergyFieldMarkedForDestroy();

    /// <summary>
    /// Stops at the first source that is active. Solutions are not part of it: a field can be still
    /// and yet hold a match, which IsAnyActivityOnField checks on top.
    /// </summary>
    private bool IsAnythingMoving(
        Func<IExploder, bool>? exploderCondition = null, Func<ILiveContent, bool>? gravityLockersCondition = null,
        Func<Slot, bool>? slotsCondition = null, Func<BaseSlotContent, bool>? destroyingContentCondition = null) =>
        IsGravityLock(gravityLockersCondition)
        || IsAnythingExploding(exploderCondition)
        || _generatorSystem.IsAnyGeneratorCanGenerate
        || IsAnySlotBusy(slotsCondition)
        || _slots.IsAnyContentDestroying(destroyingContentCondition)
        || _fallingTargetSlotProvider.IsAnyChipAbleToFallByGravity()
        || _fieldActivity.IsAnyActivity();

    /// <summary>
    /// With _hasOnlyDeadSolutions set, the field is not searched and counts as having none, so such
    /// solutions do not keep it active.
    /// </summary>
    private bool HasSolution() => !_hasOnlyDeadSolutions && _slots.IsExistAnySolutionInField(_m3Settings.IsSquareCombinationEnabled);

    private bool IsAnySlotBusy(Func<Slot, bool>? condition)
    {
        foreach (var slot in _slots.All)
            if ((condition is null || condition(slot)) && GetSlotActivity(slot) is not null)
                return true;
        return false;
    }

    /// <summary>
    /// Drops all holds, whoever has them. A holder that releases its own later finds nothing to
    /// remove, which does no harm.
    /// </summary>
    private void ReleaseLockers()
    {
        _gravityLockers.Clear();
        _inputLockers.Clear();
        _boostersButtonsLockers.Clear();
        _fallingLockers.Clear();
    }
}
