namespace Orvat.DeveVudodad.Tokens;

/// <summary>What analytics is told of a gain or a spend. The texts and totals are those of the moment after it.</summary>
public abstract record TokenChangeSignal
{
    /// <summary>Above 0, also for a spend.</summary>
    public int Count { get; init; }

    /// <summary>The token's name in analytics; of spent crystals, what they paid for.</summary>
    public string EntityType { get; init; } = "";

    public string From { get; init; } = "";

    public string GoldenPass { get; init; } = "";

    public string QuestStreakLevel { get; init; } = "";

    /// <summary>Crystals spent so far.</summary>
    public int HardSpendTotal { get; init; }

    /// <summary>Crystals received so far.</summary>
    public int HardGetTotal { get; init; }
}

/// <summary>The player got something other than crystals.</summary>
public sealed record BalanceGetSignal : TokenChangeSignal
{
    public string FromDetails { get; init; } = "";
}

/// <summary>The player spent something other than crystals.</summary>
public sealed record BalanceSpendSignal : TokenChangeSignal;

/// <summary>The player got crystals.</summary>
public sealed record HardGetSignal : TokenChangeSignal
{
    public string FromDetails { get; init; } = "";
}

/// <summary>The player spent crystals.</summary>
public sealed record HardSpendSignal : TokenChangeSignal;
