using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What an action sells for money. The store answers by the item's id, also after a restart, so the shops must know all of it in time.</summary>
public abstract partial class BaseLiveOpsAction
{
    /// <summary>Chosen for this run of the action, and the same ever after.</summary>
    public bool IsPurchasesInitialized => _baseState.IsPurchasesInitialized;

    protected bool IsAnythingSold => _baseState.Result == ACTION_RESULT_PAYMENT;

    /// <summary>What the bank shows of it, the most important first.</summary>
    public virtual IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [];

    /// <summary>Chooses what is sold. Who can't do that yet leaves out the base's part, and calls <see cref="SetUpPurchases"/> again later.</summary>
    protected virtual void InitializePurchases() => _baseState.IsPurchasesInitialized = true;

    protected virtual IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData() => [];

    protected void SetUpPurchases()
    {
        if (!IsPurchasesInitialized)
            InitializePurchases();
        if (!IsPurchasesInitialized)
            return;
        foreach (var item in GetAllPurchaseItemRuntimeData())
            _services.Shops.SetLiveOpsActionShopItem(item);
    }

    private void OnRequestPurchase(DefaultShopItemRuntimeData item) => _baseState.IsActionSuccess |= IsOwn(item);

    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] goods)
    {
        if (IsOwn(item))
            _baseState.Result = ACTION_RESULT_PAYMENT;
    }

    private bool IsOwn(DefaultShopItemRuntimeData item) => item is PurchaseItemRuntimeData purchase && purchase.ActionGuid == Guid;
}
