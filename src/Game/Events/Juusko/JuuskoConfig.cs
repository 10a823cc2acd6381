using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>A ring of sectors, what lies on them, and what a way around them pays.</summary>
public sealed record JuuskoConfig : ITokenEventBalance
{
    [JsonProperty("_numberStartTokens")]
    public int NumberStartTokens { get; init; }

    /// <summary>What the first roll of the lesson shows.</summary>
    [JsonProperty("_firstDiceValue")]
    public int FirstDiceValue { get; init; }

    /// <summary>Grows with each attempt.</summary>
    [JsonProperty("_initialProbabilityLeavingPrison")]
    public float InitialProbabilityLeavingPrison { get; init; }

    [JsonProperty("_initialProbabilityLeavingDynamicPrison")]
    public float InitialProbabilityLeavingDynamicPrison { get; init; }

    [JsonProperty("_tokensByComplexities")]
    public IReadOnlyList<JuuskoTokensByComplexity> TokensByComplexities { get; init; } = [];

    [JsonProperty("_tokenRates")]
    public IReadOnlyList<JuuskoTokenRate> TokenRates { get; init; } = [];

    /// <summary>The last is the end of the event.</summary>
    [JsonProperty("_steps")]
    public IReadOnlyList<JuuskoStep> Steps { get; init; } = [];

    /// <summary>The first follows the last.</summary>
    [JsonProperty("_sectors")]
    public IReadOnlyList<JuuskoSector> Sectors { get; init; } = [];

    [JsonProperty("_chests")]
    public IReadOnlyList<JuuskoChests> Chests { get; init; } = [];

    [JsonProperty("_dynamicSectors")]
    public IReadOnlyList<JuuskoDynamicSector> DynamicSectors { get; init; } = [];

    IEnumerable<TokensByComplexity> ITokenEventBalance.TokensByComplexities => TokensByComplexities;

    IEnumerable<TokenRate> ITokenEventBalance.TokenRates => TokenRates;

    public JuuskoChests GetChest(int chestId)
    {
        if (Chests.FirstOrDefault(chest => chest.Id == chestId) is { } chest)
            return chest;
        Log.Exception(new KeyNotFoundException($"#JuuskoConfig# Unable to find chest with id {chestId}"));
        return new JuuskoChests();
    }

    public int CalculateSectorPosition(int position, int offset) => Sectors.Count == 0 ? position + offset : (position + offset) % Sectors.Count;
}

/// <summary>What happens to whoever stops there.</summary>
public enum JuuskoSectorTypes
{
    Points = 0,
    Crystals = 1,
    FreeMoves = 2,
    Rocket = 3,
    Prison = 4,
    Chest = 5,

    /// <summary>Becomes another kind when somebody stops on it.</summary>
    Random = 6,
}

/// <param name="Count">How many, or which chest.</param>
/// <param name="Condition">A roll must be higher.</param>
public sealed record JuuskoSectorType(
    [property: JsonProperty("_type")] JuuskoSectorTypes Type, [property: JsonProperty("_count")] int Count, [property: JsonProperty("_condition")] int Condition)
{
    /// <summary>Saves have it for none.</summary>
    public static readonly JuuskoSectorType None = new(default, 0, 0);
}

public sealed record JuuskoSector
{
    /// <summary>For whoever enters it, whether or not they stop.</summary>
    [JsonProperty("_eventPoints")]
    public int EventPoints { get; init; }

    [JsonProperty("_sectorType")]
    public JuuskoSectorType SectorType { get; init; } = JuuskoSectorType.None;
}

/// <summary>Goes one sector further with each turn, and hides what lies there.</summary>
public sealed record JuuskoDynamicSector
{
    [JsonProperty("_startSector")]
    public int StartSector { get; init; }

    [JsonProperty("_sectorType")]
    public JuuskoSectorType SectorType { get; init; } = JuuskoSectorType.None;
}

public sealed record JuuskoStep
{
    /// <summary>From the beginning of the event.</summary>
    [JsonProperty("_eventPoints")]
    public int EventPoints { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}

public sealed record JuuskoChests
{
    [JsonProperty("_bundleName")]
    public string BundleName { get; private set; } = "";

    [JsonProperty("_id")]
    public int Id { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];

    public void SetBundleName(string name) => BundleName = name;
}

public sealed record JuuskoTokensByComplexity : TokensByComplexity;

public sealed record JuuskoTokenRate : TokenRate;
