using Orvat.DeveVudodad.Match3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets whatever a won level pays be paid twice.</summary>
public interface ILevelRewardDoublingService
{
    /// <summary>Until the level is gone. Whoever pays in this time pays double.</summary>
    bool IsLevelRewardDoubled { get; }

    void MarkLevelRewardDoubled();

    List<IDoublableLevelReward> GetDoublableLevelRewards();

    /// <summary>Pays the second half, once a level.</summary>
    void ApplyLevelRewardDoublingBonus();
}

/// <summary>Something that won levels pay: a running action, or a service that is bound so.</summary>
public interface IDoublableLevelReward
{
    int LastLevelRewardAmount { get; }

    void ApplyLevelRewardDoublingBonus();
}

/// <inheritdoc/>
public sealed class LevelRewardDoublingService(
    IMatch3Module match3Module, ILiveOpsActionLauncher liveOpsActionLauncher, List<IDoublableLevelReward> rewards)
    : ILevelRewardDoublingService, IInitializable, IDisposable
{
    private bool _isBonusApplied;

    public bool IsLevelRewardDoubled { get; private set; }

    public void Initialize() => match3Module.OnSessionDestroy += OnSessionDestroy;

    public void Dispose() => match3Module.OnSessionDestroy -= OnSessionDestroy;

    public void MarkLevelRewardDoubled() => IsLevelRewardDoubled = true;

    public List<IDoublableLevelReward> GetDoublableLevelRewards() =>
        [.. liveOpsActionLauncher.GetActionsOfType<IDoublableLevelReward>().Union(rewards).Where(reward => reward.LastLevelRewardAmount > 0)];

    public void ApplyLevelRewardDoublingBonus()
    {
        if (!IsLevelRewardDoubled || _isBonusApplied)
            return;
        _isBonusApplied = true;
        GetDoublableLevelRewards().ForEach(reward => Guarded.Run(reward.ApplyLevelRewardDoublingBonus));
    }

    private void OnSessionDestroy(ILevelSession session) => _isBonusApplied = IsLevelRewardDoubled = false;
}
