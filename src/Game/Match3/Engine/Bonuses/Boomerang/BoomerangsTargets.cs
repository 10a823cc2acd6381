/*
 * Keeps count of boomerangs on their way, separately for contents, slots and energy fields.
 * Callers add a positive number and later a negative one to take it back, and queries read the
 * counts to see what is already being dealt with. Entries exist only while their count is above 0,
 * and creating a level empties all three tables. Dispose must be called to end the subscription to
 * the scene submodule.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The boomerangs in flight, by what they fly to.</summary>
public sealed class BoomerangsTargets : IDisposable
{
    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly Dictionary<BaseSlotContent, int> _countBoomerangsFlyingToTargets = [];
    private readonly Dictionary<Slot, int> _countBoomerangsFlyingToSlots = [];
    private readonly Dictionary<int, int> _countBoomerangsFlyingToEnergyFields = [];

    public BoomerangsTargets(BaseMatch3SceneSubmodule match3SceneSubmodule)
    {
        _match3SceneSubmodule = match3SceneSubmodule;
        _match3SceneSubmodule.OnLevelCreate += OnLevelCreate;
    }

    /// <summary>
    /// Until this runs, the submodule's event holds a reference to this object and keeps it in
    /// memory.
    /// </summary>
    public void Dispose() => _match3SceneSubmodule.OnLevelCreate -= OnLevelCreate;

    /// <summary>
    /// A null content is ignored, so callers can pass a target that has none. A negative n takes
    /// boomerangs off.
    /// </summary>
    public void AddFlyingBoomerangsCountToTarget(BaseSlotContent? content, int n)
    {
        if (content is not null)
            Add(_countBoomerangsFlyingToTargets, content, n);
    }

    public void AddFlyingBoomerangsCountToSlot(Slot? slot, int n)
    {
        if (slot is not null)
            Add(_countBoomerangsFlyingToSlots, slot, n);
    }

    /// <summary>There is no energy field 0.</summary>
    public void AddFlyingBoomerangsCountToEnergyField(int key, int n)
    {
        if (key != 0)
            Add(_countBoomerangsFlyingToEnergyFields, key, n);
    }

    public int GetFlyingBoomerangsCountToSlot(Slot? slot) => slot is null ? 0 : _countBoomerangsFlyingToSlots.GetValueOrDefault(slot);

    public int GetFlyingBoomerangsCountToEnergyField(int key) => _countBoomerangsFlyingToEnergyFields.GetValueOrDefault(key);

    /// <summary>
    /// With coupled contents included, boomerangs flying to any of them count as well, since a hit
    /// on one uses up the life they share. With 1 flying to this content and 2 to a coupled one,
    /// the answer is 3.
    /// </summary>
    public int GetFlyingBoomerangsCountToTarget(BaseSlotContent? content, bool isLifeCoupledContentIncluded)
    {
        if (content is null || _countBoomerangsFlyingToTargets.Count == 0)
            return 0;
        var count = _countBoomerangsFlyingToTargets.GetValueOrDefault(content);
        if (isLifeCoupledContentIncluded && content is ILifeCoupledContent coupled)
            foreach (var other in coupled.LifeCoupledContent)
                if (other.Exists())
                    count += _countBoomerangsFlyingToTargets.GetValueOrDefault(other);
        return count;
    }

    /// <summary>
    /// Adds up boomerangs rather than targets: one matching content with 3 on the way counts 3.
    /// Energy field counts are not included.
    /// </summary>
    public int CountBoomerangsFlyingToContent(Func<BaseSlotContent, bool> condition)
    {
        var count = 0;
        foreach (var (content, flying) in _countBoomerangsFlyingToTargets)
            if (content.Exists() && condition(content))
                count += flying;
        // A boomerang bound for a slot has no content of its own, so the slot is asked what a hit
        // would meet now, leaving reserved damage and other boomerangs out of account. Slots
        // without such a content add nothing.
        foreach (var (slot, flying) in _countBoomerangsFlyingToSlots)
            if (slot.Exists()
                && slot.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false) is { } content
                && condition(content))
                count += flying;
        return count;
    }

    /// <summary>
    /// Looking at the keys is enough, because Add drops an entry once its count is no longer
    /// positive.
    /// </summary>
    public bool IsAnyBoomerangInFly() =>
        _countBoomerangsFlyingToTargets.Keys.Any(content => content.Exists()) || _countBoomerangsFlyingToSlots.Keys.Any(slot => slot.Exists());

    /// <summary>
    /// Removing at 0 or below keeps the tables free of dead keys and negative counts. Adding -2 to
    /// a count of 2 removes the entry, and so does adding -3 to a count of 1, so the surplus is not
    /// carried over to later additions.
    /// </summary>
    private static void Add<TKey>(Dictionary<TKey, int> counts, TKey key, int n) where TKey : notnull
    {
        var count = counts.GetValueOrDefault(key) + n;
        if (count > 0)
            counts[key] = count;
        else
            counts.Remove(key);
    }

    /// <summary>
    /// Contents and slots of the level before would otherwise stay as keys and distort the new
    /// counts.
    /// </summary>
    private void OnLevelCreate()
    {
        _countBoomerangsFlyingToTargets.Clear();
        _countBoomerangsFlyingToSlots.Clear();
        _countBoomerangsFlyingToEnergyFields.Clear();
    }
}
