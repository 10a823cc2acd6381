using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeRewardForLevelGiver"/>
public sealed class MergeRewardForLevelGiver(IMatch3Module match3Module, ITokens tokens, IChampionsTournament championsTournament) : IMergeRewardForLevelGiver
{
    private MergeState? _state;
    private string _lastLevelId = "";
    private int _bonusTokens;

    public bool NeedShowReplenishAnimation { get; private set; }

    public LevelComplexity LastCompletedLevelComplexity { get; private set; }

    public int LastLevelRewardAmount { get; private set; }

    public void Init(MergeState state)
    {
        Dispose();
        _state = state;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
    }

    public void Dispose()
    {
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        LastLevelRewardAmount = 0;
    }

    public void MarkReplenishAnimationAsShown() => NeedShowReplenishAnimation = false;

    public int GetDefaultTokensToAdd() => _state?.GetTokensCountByComplexity(LevelComplexity.Normal) ?? 0;

    public int GetLastAddedTokens() => (_state?.GetTokensCountByComplexity(LastCompletedLevelComplexity) ?? 0) + _bonusTokens;

    public void ApplyLevelRewardDoublingBonus()
    {
        if (LastLevelRewardAmount <= 0)
            return;
        _bonusTokens += LastLevelRewardAmount;
        Pay("ad_reward_x2");
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        _bonusTokens = 0;
        NeedShowReplenishAnimation = true;
        _lastLevelId = session.LevelData.LevelId;
        LastCompletedLevelComplexity = session.LevelData.Complexity;
        LastLevelRewardAmount = _state!.GetTokensCountByComplexity(LastCompletedLevelComplexity);
        Pay("");
    }

    private void Pay(string details)
    {
        var from = $"{_lastLevelId}_{(championsTournament.IsActive ? "league" : "classic")}";
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Merge, LastLevelRewardAmount, from, fromDetails: details));
    }
}
