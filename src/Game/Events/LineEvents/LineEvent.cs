using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LineEvents;

/// <inheritdoc cref="ILineEvent"/>
public abstract class LineEvent<TState>(ITokens tokens, RewardsConstructor rewardsConstructor, string transactionsFrom)
    : TokenEvent<TState>(tokens, transactionsFrom), ILineEvent where TState : LineEventState
{
    public event Action<int>? OnScoreAdded;

    public event Action<int>? OnRewardCollected;

    public StageLine Line { get; private set; } = StageLine.Empty;

    public int LastVisibleTokensCount => State?.LastVisibleTokensCount ?? 0;

    public bool IsAllTokensCollected => State is not null && Room == 0;

    public bool IsAllRewardsCollected => State is not null && State.Stages.All(stage => State.StagesWithCollectedReward.Contains(stage.Stage));

    protected override int Room => Math.Max(Line.Max - TokensCount, 0);

    public override void Init(TState state)
    {
        base.Init(state);
        Line = StageLine.FromLengths(state.Stages.Select(stage => stage.Length));
    }

    public override void AddTokens(int value)
    {
        var before = TokensCount;
        base.AddTokens(value);
        if (TokensCount != before)
            OnScoreAdded?.Invoke(TokensCount - before);
    }

    public int GetCompletedStagesCount(int tokens) => Line.CountCompleted(tokens);

    public IReadOnlyList<TokenAmountById> GetRewardForStage(int stage) =>
        State is null ? [] : [.. rewardsConstructor.GetResultReward(State.Stages[stage].BundleName, State.Stages[stage].Rewards)];

    public TokensChestType GetChestType(int stage) => State?.Stages[stage].ChestType ?? TokensChestType.NonChest;

    public bool IsStageRewardCollected(int stage) => State?.StagesWithCollectedReward.Contains(State.Stages[stage].Stage) == true;

    public void CarryOutRewardForStage(int stage, IDataProvider? origin = null)
    {
        if (State is null || IsStageRewardCollected(stage) || stage >= GetCompletedStagesCount(TokensCount))
            return;
        // The mark goes first: each payment may write the save.
        State.StagesWithCollectedReward.Add(State.Stages[stage].Stage);
        foreach (var reward in GetRewardForStage(stage))
            Pay(reward, origin);
        Save();
        OnRewardCollected?.Invoke(stage);
    }

    public void ResetLastVisibleTokens()
    {
        if (State is null)
            return;
        State.LastVisibleTokensCount = TokensCount;
        Save();
    }

    /// <summary>Nothing is left over here but rewards that nobody took.</summary>
    public override IReadOnlyList<ITokensShopItemData> PayForTheRest()
    {
        List<ITokensShopItemData> paid = [];
        for (var stage = 0; stage < GetCompletedStagesCount(TokensCount); stage++)
        {
            if (IsStageRewardCollected(stage))
                continue;
            CarryOutRewardForStage(stage);
            paid.AddRange(GetRewardForStage(stage));
        }
        return paid;
    }
}
