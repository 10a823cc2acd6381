using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class RequestedPurchase
{
    public RequestedPurchase(PurchaseItemRuntimeData item) : this()
    {
        ActionGuid = item.ActionGuid;
        OrvatItemId = item.OrvatItemId;
        PurchaseTokensData.AddRange(item.GetAllTokens().Select(TokenData.Of));
    }

    public PurchaseItemRuntimeData ToPurchaseItemRuntimeData() => new(ActionGuid, OrvatItemId, PurchaseTokensData, (int)TokenId.Crystal);
}
