namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="ICollectionDropSystem"/>
public sealed class CollectionDropSystem(ICardsDataProvider cards, IMergeCollection collection, IMergeRewards rewards) : ICollectionDropSystem, IDropSystemCheat
{
    private const int None = -1;

    private MergeState? _state;
    private List<int> _collections = [];
    private List<float> _weights = [];

    public bool IsLogOnUpdateEnabled { get; set; }

    private DropRateSettings Settings => _state!.Config.DropRateSettings;

    private MergeCollectionState Leaders => _state!.MergeCollectionState;

    public void Init(MergeState state)
    {
        Dispose();
        _state = state;
        _collections = cards.GetAllCollections();
        collection.OnCollectionUpdate += UpdateDropRate;
        rewards.OnUnlockField += UpdateDropRate;
        UpdateDropRate();
    }

    public int GetCollectionToDrop()
    {
        var left = Randomness.Game.NextFloat();
        for (var i = 0; i < _weights.Count; i++)
            if ((left -= _weights[i]) <= 0)
                return _collections[i];
        return ChooseFrom(_collections);
    }

    public void LogDropRate() => Log.Info(
        _state is null ? "#CollectionDropSystem# No active MergeAction!"
        : Leaders.CurrentLeader == None ? "#CollectionDropSystem# No leaders, all drop rates are equal!"
        : "#CollectionDropSystem#" + string.Concat(_weights.Select((weight, i) => $"\nCollection {i} : {weight}")));

    public void Dispose()
    {
        collection.OnCollectionUpdate -= UpdateDropRate;
        rewards.OnUnlockField -= UpdateDropRate;
    }

    private static int ChooseFrom(IReadOnlyList<int> collections) => collections.Count == 0 ? None : collections[Randomness.Game.Next(collections.Count)];

    private void UpdateDropRate()
    {
        UpdateLeader();
        var raw = _collections.ConvertAll<float>(_state!.MergeFieldState.IsFieldUnlocked ? GetWeight : GetWeightOnHalfTable);
        var sum = raw.Sum();
        _weights = raw.ConvertAll(weight => sum > 0 ? weight / sum : 1f / raw.Count);
        if (IsLogOnUpdateEnabled)
            LogDropRate();
    }

    private void UpdateLeader()
    {
        if (Leaders.CurrentLeader == None)
        {
            var first = _collections.FindIndex(id => collection.TryGetMaxCardLevelInCollection(id, out var level) && level >= Settings.FirstLeaderLevel);
            if (first < 0)
                return;
            Leaders.SetLeader(_collections[first]);
            Leaders.SetFirstLoser(ChooseFrom([.. _collections.Where(id => id != Leaders.CurrentLeader)]));
            Leaders.SetSecondLoser(ChooseFrom([.. _collections.Where(id => id != Leaders.CurrentLeader && id != Leaders.FirstLoser)]));
        }
        else if (collection.IsCollectionCompleted(Leaders.CurrentLeader))
        {
            var furthest = _collections
                .Where(id => !collection.IsCollectionCompleted(id) && collection.TryGetMaxCardLevelInCollection(id, out _))
                .GroupBy(id => collection.TryGetMaxCardLevelInCollection(id, out var level) ? level : 0)
                .MaxBy(group => group.Key);
            Leaders.SetLeader(ChooseFrom(furthest?.ToList() ?? _collections));
        }
    }

    private float GetWeight(int id)
    {
        var completed = collection.GetCompletedCollectionsCount();
        return collection.IsCollectionCompleted(id) ? Settings.BaseCompletedWeight + Settings.CompletedWeightIncrement * completed
            : id == Leaders.CurrentLeader ? Settings.BaseLeaderWeight + Settings.LeaderWeightIncrement * completed
            : Settings.BaseIncompleteWeight + Settings.IncompleteWeightIncrement * completed;
    }

    private float GetWeightOnHalfTable(int id) =>
        id == Leaders.CurrentLeader ? Settings.LockedFieldLeaderWeight
        : id == Leaders.FirstLoser ? Settings.FirstLoserWeight
        : id == Leaders.SecondLoser ? Settings.SecondLoserWeight
        : Settings.LockedFieldIncompleteWeight;
}
