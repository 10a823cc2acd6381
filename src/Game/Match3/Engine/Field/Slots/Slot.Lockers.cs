/*
 * Keeps one set of owners for each activity that can be locked. Other members of Slot test whether
 * a set is empty, as IsSwapAllowed and IsGravityEnabled do. Because they are sets and not
 * counters, an owner that locks twice holds one lock and frees it with one removal, so
 * SlotHidersColumn can close its top slot on every update. Removing must be done with the same
 * owner that was added; an unknown one is ignored.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What a slot must not do for now. Each lock holds until all who set it have taken it back.</summary>
public sealed partial class Slot
{
    private readonly HashSet<object> _matchLockers = [];
    private readonly HashSet<object> _ingredientResolveLockers = [];
    private readonly HashSet<object> _swapLockers = [];
    private readonly HashSet<object> _gravityLockers = [];
    private readonly HashSet<object> _fallingInSlotLockers = [];
    private readonly HashSet<object> _hitsLockers = [];
    private readonly HashSet<object> _spawnLockers = [];

    public void AddMatchLocker(object owner) => _matchLockers.Add(owner);

    public void RemoveMatchLocker(object owner) => _matchLockers.Remove(owner);

    public void AddIngredientResolveLocker(object owner) => _ingredientResolveLockers.Add(owner);

    public void RemoveIngredientResolveLocker(object owner) => _ingredientResolveLockers.Remove(owner);

    public void AddSwapLocker(object owner) => _swapLockers.Add(owner);

    public void RemoveSwapLocker(object owner) => _swapLockers.Remove(owner);

    public void AddGravityLocker(object owner) => _gravityLockers.Add(owner);

    public void RemoveGravityLocker(object owner) => _gravityLockers.Remove(owner);

    public void AddFallingInSlotLocker(object owner) => _fallingInSlotLockers.Add(owner);

    public void RemoveFallingInSlotLocker(object owner) => _fallingInSlotLockers.Remove(owner);

    public void AddHitLocker(object owner) => _hitsLockers.Add(owner);

    public void RemoveHitLocker(object owner) => _hitsLockers.Remove(owner);

    public void AddSpawnLocker(object owner) => _spawnLockers.Add(owner);

    public void RemoveSpawnLocker(object owner) => _spawnLockers.Remove(owner);

    /// <summary>
    /// Drops the locks of all owners at once; an owner that takes its lock back afterwards changes
    /// nothing.
    /// </summary>
    private void ReleaseLockers()
    {
        _matchLockers.Clear();
        _ingredientResolveLockers.Clear();
        _swapLockers.Clear();
        _gravityLockers.Clear();
        _fallingInSlotLockers.Clear();
        _hitsLockers.Clear();
        _spawnLockers.Clear();
    }
}
