using Orvat.DeveVudodad.Gifts;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class GiftsSave : IGiftsSave, ISavesPart
{
    public bool WasGiftReceived(string giftId) => ReceivedGiftsGuids.Contains(giftId);

    public void SetGiftReceived(string giftId) => ReceivedGiftsGuids.AddOnce(giftId);

    public bool IsGiftWaitingForServerConfirmation(string giftId) => WaitingServerConfirmGiftsGuids.Contains(giftId);

    public void SetGiftWaitingForServerConfirmation(string giftId) => WaitingServerConfirmGiftsGuids.AddOnce(giftId);

    public void SetGiftConfirmed(string giftId) => WaitingServerConfirmGiftsGuids.Remove(giftId);
}
