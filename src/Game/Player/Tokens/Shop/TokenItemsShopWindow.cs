
namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Sells tokens for other tokens.</summary>
public sealed class TokenItemsShopWindow : DefaultShopWindow
{
    [Inject] private ShopResourcesProvider _shopResources = null!;

    /// <summary>What can be bought here.</summary>
    [Authored] private List<TokenId> _shopItemsTokenIds = [];

    /// <summary>For a shop with room for a few packs: the first ones.</summary>
    [Authored] private bool _limitElementsCount = false;
    [Authored] private int _maxElements = 1;

    public void OnTokensPackagePurchase(TokensPackagePurchaseSignal signal)
    {
        if (signal.IsSuccess)
            TryCloseByAutoBuy();
    }

    protected override void OnStart()
    {
        var items = _shopResources.InitializedShopRuntimeData
            .Where(item => item.IsActive && item.PurchaseItemData is { } bought && _shopItemsTokenIds.Contains((TokenId)bought.TokenId))
            .OrderByDescending(item => item.ShowPriority);
        ShowItems(GetShopFactoryData(_limitElementsCount ? items.Take(_maxElements) : items, 0, 0));
    }
}

/// <summary>The player tried to buy something for tokens.</summary>
public sealed record TokensPackagePurchaseSignal(int PackageId, bool IsSuccess);
