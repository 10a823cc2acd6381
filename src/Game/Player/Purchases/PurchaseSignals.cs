namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>A purchase is requested.</summary>
public sealed record OnBuyAttemptSignal(string Type, float PriceUsd, Guid UniqueId, string PayerCohortBefore, int HardBefore);

/// <summary>The store has taken the money.</summary>
public sealed record OnBuySuccessSignal
{
    public string Type { get; init; } = "";

    public string Currency { get; init; } = "";

    /// <summary>In the store's currency.</summary>
    public float PriceRevenue { get; init; }

    public float PriceUsd { get; init; }

    public string RequestId { get; init; } = "";

    public string TransactionId { get; init; } = "";

    /// <summary>Of the main token.</summary>
    public int Count { get; init; }

    public bool FirstBuy { get; init; }

    /// <summary>Where in the game it was bought.</summary>
    public string From { get; init; } = "";

    public Guid UniqueId { get; init; }

    public string PayerCohortBefore { get; init; } = "";

    public int HardBefore { get; init; }
}

/// <summary>A purchase is complete, and the player has the goods.</summary>
public sealed record OnBuyVerifiedSignal
{
    public string OrvatPackId { get; init; } = "";

    /// <summary>The product in the store's books.</summary>
    public string Type { get; init; } = "";

    public string RequestId { get; init; } = "";

    public string TransactionId { get; init; } = "";

    /// <summary>Of the main token.</summary>
    public int Count { get; init; }

    public string Currency { get; init; } = "";

    public bool FirstBuy { get; init; }

    /// <summary>In the store's currency.</summary>
    public double PriceCurrency { get; init; }

    public float PriceUsd { get; init; }

    /// <summary>Where in the game it was bought.</summary>
    public string From { get; init; } = "";

    public Guid UniqueId { get; init; }

    public string PayerCohortBefore { get; init; } = "";

    public int HardBefore { get; init; }
}

public sealed record PurchaseFailedSignal(
    string Type, float PriceUsd, PurchaseFailureReason Error, Guid UniqueId, string PayerCohortBefore, int HardBefore);
