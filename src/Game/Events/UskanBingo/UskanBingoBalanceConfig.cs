using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>The cards of the event, in the order in which they are played, and what its tokens are worth.</summary>
public sealed record UskanBingoBalanceConfig : ITokenEventBalance
{
    [JsonProperty("_uskanBingoTokensByComplexities")]
    public IReadOnlyList<UskanBingoTokensByComplexity> TokensByComplexities { get; init; } = [];

    [JsonProperty("_tokenRates")]
    public IReadOnlyList<UskanBingoTokenRate> TokenRates { get; init; } = [];

    [JsonProperty("_steps")]
    public IReadOnlyList<UskanBingoStep> Steps { get; init; } = [];

    [JsonProperty("_numberStartTokens")]
    public int NumberStartTokens { get; init; }

    IEnumerable<TokensByComplexity> ITokenEventBalance.TokensByComplexities => TokensByComplexities;

    IEnumerable<TokenRate> ITokenEventBalance.TokenRates => TokenRates;
}

/// <summary>A card.</summary>
public sealed record UskanBingoStep
{
    [JsonProperty("_bundleName")]
    public string BundleName { get; private set; } = "";

    /// <summary>Of tiles, each of which has to be found once.</summary>
    [JsonProperty("_amount")]
    public int Amount { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];

    public void SetBundleName(string name) => BundleName = name;
}

public sealed record UskanBingoTokensByComplexity : TokensByComplexity;

public sealed record UskanBingoTokenRate : TokenRate;
