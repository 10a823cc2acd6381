using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

/// <summary>What the balances of all events with tokens of their own have in common.</summary>
public interface ITokenEventBalance
{
    int NumberStartTokens { get; }

    IEnumerable<TokensByComplexity> TokensByComplexities { get; }

    /// <summary>The highest amount first: the first that is reached counts.</summary>
    IEnumerable<TokenRate> TokenRates { get; }
}

/// <summary>What a won level brings. The first entry of its difficulty counts, and a difficulty without one brings nothing.</summary>
public record TokensByComplexity
{
    [JsonProperty("_levelComplexity")]
    public virtual LevelComplexity LevelComplexity { get; init; }

    [JsonProperty("_amount")]
    public virtual int Amount { get; init; }
}

/// <summary>What becomes of tokens that nobody spent.</summary>
public record TokenRate
{
    [JsonProperty("_amount")]
    public int Amount { get; init; }

    [JsonProperty("_reward")]
    public TokenAmountById Reward { get; init; } = new();
}

/// <summary>What such an event remembers. Its balance goes with it, so that one that runs stays as it began.</summary>
public abstract record TokenEventState
{
    /// <summary>Until then nothing is earned.</summary>
    public bool WasBannerShownFirstTime { get; set; }

    public virtual int TokensCount { get; set; }

    [JsonIgnore]
    public abstract ITokenEventBalance TokenBalance { get; }
}
