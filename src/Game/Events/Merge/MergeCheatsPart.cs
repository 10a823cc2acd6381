using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Saves testers from winning 25 levels to see a shelf fill up.</summary>
public sealed class MergeCheatsPart(IDropSystemCheat dropSystem, IMergeRewardsCheat rewards, ICardsDataProvider cards, IMergeCollection collections)
    : BaseCheatsPartGeneric<ICardsSpawner>
{
    private const string CATEGORY = "Live Ops/Merge";

    private static readonly int[] Points = [1, 5, 10, 50, 100, 500, 1000, 2000];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(CATEGORY, "Log Drop Rate", dropSystem.LogDropRate),
        Toggle(CATEGORY, "Enable Log Drop Rate On Update", () => dropSystem.IsLogOnUpdateEnabled, isOn => dropSystem.IsLogOnUpdateEnabled = isOn),
        .. Points.Select(points => Button($"{CATEGORY}/Add Merge Points", $"{points}", () => rewards.AddPointsAndGetRewards(points))),
    ];

    /// <summary>What the next parcel holds.</summary>
    [CheatsGroup($"{CATEGORY}/Next Parcel", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Cards() => ForEachCard(Module.AddCardToQueue);

    /// <summary>What stands on a shelf, with all that comes before it.</summary>
    [CheatsGroup($"{CATEGORY}/On The Shelf", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Shelves() => ForEachCard(collections.SetCardsUpToLevelAsSeen);

    private IEnumerable<CheatItem> ForEachCard(Action<int, int> act) =>
        from collection in cards.GetAllCollections()
        from level in Enumerable.Range(0, cards.CardsInCollectionCount(collection))
        select Button("", $"{collection + 1}, level {level + 1}", () => act(collection, level));
}
