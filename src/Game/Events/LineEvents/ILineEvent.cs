using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>An event whose tokens fill stages one after the other. Nobody spends them, and each full stage has a reward.</summary>
public interface ILineEvent : ITokenEvent
{
    /// <summary>With how many there was room for.</summary>
    event Action<int>? OnScoreAdded;

    /// <summary>With the stage, from 0.</summary>
    event Action<int>? OnRewardCollected;

    StageLine Line { get; }

    /// <summary>So many tokens the player has seen in the window.</summary>
    int LastVisibleTokensCount { get; }

    /// <summary>All that there is room for.</summary>
    bool IsAllTokensCollected { get; }

    bool IsAllRewardsCollected { get; }

    /// <summary>How many stages so many tokens fill.</summary>
    int GetCompletedStagesCount(int tokens);

    IReadOnlyList<TokenAmountById> GetRewardForStage(int stage);

    TokensChestType GetChestType(int stage);

    bool IsStageRewardCollected(int stage);

    /// <summary>Pays for a full stage, once.</summary>
    /// <param name="origin">Where the reward flies from, if anybody sees it.</param>
    void CarryOutRewardForStage(int stage, IDataProvider? origin = null);

    /// <summary>The window has shown all tokens.</summary>
    void ResetLastVisibleTokens();

    /// <summary>Testers take some, too.</summary>
    void AddTokens(int value);
}

/// <summary>What the balances of such events have in common.</summary>
public interface ILineEventBalance
{
    IReadOnlyList<LineEventStage> Stages { get; }
}

/// <summary>What an event's document says. Older ones have their own names for the same.</summary>
public sealed record LineEventBalance : ILineEventBalance
{
    public IReadOnlyList<TokensByComplexity> TokensByComplexities { get; init; } = [];

    public IReadOnlyList<LineEventStage> Stages { get; init; } = [];
}

public record LineEventStage
{
    /// <summary>Nothing else in the game has the same: those who change rewards go by it.</summary>
    public string BundleName { get; set; } = "";

    /// <summary>By this number the save knows it.</summary>
    public int Stage { get; init; }

    public TokenAmountById[] Rewards { get; init; } = [];

    /// <summary>What several rewards lie in.</summary>
    public TokensChestType ChestType { get; init; }

    /// <summary>So many tokens fill it.</summary>
    public virtual int Length { get; init; }
}

/// <summary>What such an event remembers. Its balance goes with it, so that one that runs stays as it began.</summary>
public record LineEventState : TokenEventState, ITokenEventBalance
{
    /// <summary>By their numbers, as they were paid.</summary>
    public List<int> StagesWithCollectedReward { get; init; } = [];

    public virtual int LastVisibleTokensCount { get; set; }

    /// <summary>The window was open since the last token came.</summary>
    public virtual bool WasShownWithAllTokens { get; set; }

    public virtual IReadOnlyList<LineEventStage> Stages { get; init; } = [];

    public virtual IEnumerable<TokensByComplexity> TokensByComplexities { get; init; } = [];

    public override ITokenEventBalance TokenBalance => this;

    int ITokenEventBalance.NumberStartTokens => 0;

    IEnumerable<TokenRate> ITokenEventBalance.TokenRates => [];
}
