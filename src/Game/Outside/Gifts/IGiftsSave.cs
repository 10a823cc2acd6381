namespace Orvat.DeveVudodad.Gifts;

/// <summary>Gifts from the server. None is given twice, however often the server offers it.</summary>
public interface IGiftsSave
{
    bool WasGiftReceived(string giftId);

    void SetGiftReceived(string giftId);

    bool IsGiftWaitingForServerConfirmation(string giftId);

    void SetGiftWaitingForServerConfirmation(string giftId);

    void SetGiftConfirmed(string giftId);
}
