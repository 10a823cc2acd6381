namespace Orvat.DeveVudodad.Purchases;

/// <summary>Knows whether an offer waits in the bank that the player hasn't seen there.</summary>
public interface IBankCapRedDot
{
    bool IsActive { get; }

    event Action? IsActiveChanged;

    void OnBankOpened();

    /// <summary>The player took a daily offer, and wants to know of the next one.</summary>
    void NotifyDailyPurchased();

    /// <summary>Whether the player sees the offer for the first time during this visit to the bank.</summary>
    bool ShouldShowNewBadge(string offerGuid);

    void ResetForCheats();
}
