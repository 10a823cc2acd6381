using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Tests.Context.Scripts;

/// <summary>The event doesn't run, so a lost level costs nothing of it.</summary>
public sealed class MockLavaQuest : ILavaQuest
{
    public event Action<bool>? OnProgressChanged { add { } remove { } }

    public int Progress => 0;

    public bool NeedShowProgress => false;

    public bool NeedShowHudProgress => false;

    public bool IsPlayerLose => false;

    public bool IsRewardReached => false;

    public bool IsRewardGiven => false;

    public int MaxLevel => 0;

    public int MaxPlayers => 0;

    public int MaxTargetBotsRest => 0;

    public int TargetWinnersCount => 0;

    public bool IsStarted => false;

    public bool IsInCooldown => false;

    public bool IsAvailableInternet => false;

    public bool IsLastStepReached => false;

    public bool CanStartAttempt => false;

    public Guid SessionAnalyticsId => Guid.Empty;

    public int AttemptNumber => 0;

    public LavaQuestAnalyticsSnapshot AnalyticsSnapshot => default;

    public IReadOnlyList<PlayerData> GetPlayedPlayers() => [];

    public IReadOnlyList<PlayerData> GetPlayersBeforeLastLevel() => [];

    public void Activate(long eventEndTicks)
    {
    }

    public void Deactivate()
    {
    }

    public void SetProgressShowed()
    {
    }

    public void Start()
    {
    }

    public bool TryGiveReward(out ITransaction[] transactions, out IReadOnlyList<PlayerData> players)
    {
        (transactions, players) = ([], []);
        return false;
    }

    public void ResetAttempt()
    {
    }

    public ProgressLostData? GetProgressLostData() => null;

    public TimeSpan? GetTimeUntilCooldownEnd() => null;

    public IReadOnlyList<TokenAmountById> GetMainReward() => [];

    public int GetMainRewardCrystals() => 0;

    public int GetGrantedVictoryRewardCrystals() => 0;

    public void ResetHudReplenishData()
    {
    }

    public void SetEventEndTicksForCheat(long eventEndTicks)
    {
    }

    public bool IsLastStep(int stepIndex) => false;

    public int GetRandomVisiblePlayersLimit(int step) => 0;
}
