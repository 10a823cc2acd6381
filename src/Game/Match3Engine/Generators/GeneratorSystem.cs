/*
 * Decides what generators put into the field and when they may do so. An item for a generator can
 * come from its queue or from the weighted main pattern, and the spawn methods create a chip or
 * another content by name. Locks held by owners stop generation as a whole, and small helpers
 * check parameters and limit weights. Initialize and Dispose bound the time in which the system
 * works.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Drives all generators while there is a field.</summary>
public sealed class GeneratorSystem(
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    MatchThreeSettings settings,
    Match3Field match3Field,
    Content content,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IAppearingSystem appearingSystem) : IInitializable, IDisposable
{
    public bool IsGenerationLocked => throw new NotImplementedException();

    public bool IsAnyGeneratorCanGenerate => throw new NotImplementedException();

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    /// <summary>Who locks twice has to unlock twice.</summary>
    public void AddGenerationLocker(ILiveContent owner) => throw new NotImplementedException();

    /// <summary>
    /// Must be called with the same owner that was given to AddGenerationLocker, once for each lock
    /// that owner took.
    /// </summary>
    public void RemoveGenerationLocker(ILiveContent owner) => throw new NotImplementedException();

    public bool IsContentCurrentlyInGeneratorQueue(string contentName) => throw new NotImplementedException();

    /// <summary>
    /// May return null, so check the item before spawning. The caller states through
    /// needAdvanceQueue whether the request should use up a place in the queue.
    /// </summary>
    public ItemSpawnParameters? GetItemForGeneration(SlotGenerator generator, bool needAdvanceQueue) => throw new NotImplementedException();

    /// <summary>
    /// A true result guarantees an item to the compiler; after false, item has to be treated as
    /// null.
    /// </summary>
    public bool TryGetItemForGenerationFromQueue(
        SlotGenerator generator, bool needAdvanceQueue, [NotNullWhen(true)] out ItemSpawnParameters? item) =>
        throw new NotImplementedException();

    public ItemSpawnParameters? GetWeightedRandomItemForGenerationFromMainPattern(SlotGenerator generator) =>
        throw new NotImplementedException();

    public bool TrySpawnChip(SlotGenerator generator, string chipName, List<LevelParameter> spawnParameters) =>
        throw new NotImplementedException();

    /// <summary>
    /// T is the type the caller expects of the content with this name. createdItem counts as not
    /// null just after true.
    /// </summary>
    public bool TrySpawnItem<T>(
        SlotGenerator generator, string contentName, List<LevelParameter> spawnParameters, [NotNullWhen(true)] out T? createdItem) where T : BaseSlotContent =>
        throw new NotImplementedException();

    public void AdvanceQueueIndex(SlotGenerator generator, GeneratorPatternData pattern) => throw new NotImplementedException();

    /// <summary>
    /// Looks for a parameter named COLOR and nothing else; its value is not checked. An empty list
    /// gives false, and a null list throws.
    /// </summary>
    public bool IsParameterContains(List<LevelParameter> parameters) =>
        parameters.Exists(parameter => parameter.name == LevelItemAttributes.COLOR);

    /// <summary>
    /// Both limits are allowed results: a weight below MIN_WEIGHT becomes MIN_WEIGHT, one above
    /// MAX_WEIGHT becomes MAX_WEIGHT, and others stay unchanged.
    /// </summary>
    public int ClampWeight(int weight) =>
        Math.Clamp(weight, ItemWeightedSpawnParameters.MIN_WEIGHT, ItemWeightedSpawnParameters.MAX_WEIGHT);

    /// <summary>
    /// Accepts null, so the result of GetItemForGeneration can be passed in directly.
    /// </summary>
    public ItemColor GetConfigItemColor(ItemSpawnParameters? item) => throw new NotImplementedException();
}
