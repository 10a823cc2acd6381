using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LineEvents;

namespace Orvat.HollinOfUsko.StarsChallege;

/// <summary>Won levels light stars, and stars become constellations.</summary>
public interface IStarsChallenge : ILineEvent;

/// <inheritdoc cref="IStarsChallenge"/>
public sealed class StarsChallenge(ITokens tokens, RewardsConstructor rewardsConstructor)
    : LineEvent<StarsChallengeState>(tokens, rewardsConstructor, "starry_sky"), IStarsChallenge;

public sealed record StarsChallengeBalanceConfig : ILineEventBalance
{
    public IReadOnlyList<TokensCountByComplexity> TokensCountByComplexities { get; init; } = [];

    public IReadOnlyList<StarsChallengeStageData> StarsChallengeStagesData { get; init; } = [];

    [JsonIgnore]
    public IReadOnlyList<LineEventStage> Stages => StarsChallengeStagesData;
}

public sealed record TokensCountByComplexity : TokensByComplexity
{
    [JsonProperty("Complexity")]
    public override LevelComplexity LevelComplexity { get; init; }

    [JsonProperty("TokensCount")]
    public override int Amount { get; init; }
}

public sealed record StarsChallengeStageData : LineEventStage
{
    [JsonProperty("TokensForNextStage")]
    public override int Length { get; init; }
}

public sealed record StarsChallengeState : LineEventState
{
    public IReadOnlyList<TokensCountByComplexity> TokensCountByComplexity { get; init; } = [];

    public IReadOnlyList<StarsChallengeStageData> StarsChallengeStagesData { get; init; } = [];

    [JsonProperty("CollectedTokens")]
    public override int TokensCount { get; set; }

    [JsonProperty("LastVisibleCollectedTokensInWindow")]
    public override int LastVisibleTokensCount { get; set; }

    [JsonProperty("WasShowedOnAllTokensCollected")]
    public override bool WasShownWithAllTokens { get; set; }

    [JsonIgnore]
    public override IReadOnlyList<LineEventStage> Stages => StarsChallengeStagesData;

    [JsonIgnore]
    public override IEnumerable<TokensByComplexity> TokensByComplexities => TokensCountByComplexity;
}
