using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.PuppetShow;

/// <summary>Won levels bring tickets, and tickets let the show go on.</summary>
public interface IPuppetShow : ILineEvent;

/// <inheritdoc cref="IPuppetShow"/>
public sealed class PuppetShow(ITokens tokens, RewardsConstructor rewardsConstructor)
    : LineEvent<PuppetShowState>(tokens, rewardsConstructor, "puppet_show"), IPuppetShow;

public sealed record PuppetShowConfig : ILineEventBalance
{
    public IReadOnlyList<TicketsCountByComplexity> TicketsCountByComplexities { get; init; } = [];

    public IReadOnlyList<PuppetShowStageData> StagesData { get; init; } = [];

    public int NumberStartTokens { get; init; }

    [JsonIgnore]
    public IReadOnlyList<LineEventStage> Stages => StagesData;
}

public sealed record TicketsCountByComplexity : TokensByComplexity
{
    [JsonProperty("Complexity")]
    public override LevelComplexity LevelComplexity { get; init; }

    [JsonProperty("TicketsCount")]
    public override int Amount { get; init; }
}

public sealed record PuppetShowStageData : LineEventStage
{
    [JsonProperty("TicketsForNextStage")]
    public override int Length { get; init; }
}

public sealed record PuppetShowState : LineEventState
{
    public IReadOnlyList<TicketsCountByComplexity> TicketsByComplexity { get; init; } = [];

    public IReadOnlyList<PuppetShowStageData> PuppetShowStagesData { get; init; } = [];

    [JsonProperty("CollectedTickets")]
    public override int TokensCount { get; set; }

    [JsonProperty("LastVisibleCollectedTicketsInWindow")]
    public override int LastVisibleTokensCount { get; set; }

    [JsonProperty("WasShowedOnAllTickets")]
    public override bool WasShownWithAllTokens { get; set; }

    [JsonIgnore]
    public override IReadOnlyList<LineEventStage> Stages => PuppetShowStagesData;

    [JsonIgnore]
    public override IEnumerable<TokensByComplexity> TokensByComplexities => TicketsByComplexity;
}
