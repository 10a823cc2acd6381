/*
 * Maps shop ids to window prefabs, tokens to the shop that sells them, and item ids to their
 * looks. InitializeItems must run before InitializedShopRuntimeData is read, as the array is empty
 * until then. If a token is listed twice among the default windows, the first entry counts.
 */
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>The shops that take tokens, and what they sell.</summary>
public sealed class ShopResourcesProvider : DataAsset
{
    [Authored] private int _layerId = (int)Framework.Gui.LayersId.Windows;
    [Authored] private IdMap<TokenShopId, AssetReference<SceneObject>> _shopWindows = new();
    [Authored] private IdMap<TokenShopItemId, ShopItemData> _shopItems = new();
    [Authored] private List<DefaultTokenShopData> _defaultTokenWindows = [];

    public int ShopWindowLayerId => _layerId;

    public TokensShopRuntimeData[] InitializedShopRuntimeData { get; private set; } = [];

    public IAssetReference<SceneObject> GetShopWindow(int shopId) => _shopWindows[(TokenShopId)shopId];

    /// <summary>-1 for a token that no shop sells.</summary>
    public int GetDefaultShopId(int tokenId) => _defaultTokenWindows.Find(shop => shop.TokenId == tokenId)?.TokenShopId ?? -1;

    public void InitializeItems(ITokensShopBalance? shopBalance)
    {
        // Without a balance the items from an earlier call stay.
        if (shopBalance is null)
        {
            Log.Warning("ITokensShopBalance is null!");
            return;
        }
        // The same id finds both the balance item and its look; an item without a look is still
        // listed, with null in its place.
        InitializedShopRuntimeData = [.. shopBalance.Ids.Select(id =>
            new TokensShopRuntimeData(id, shopBalance.GetBalanceItemById(id), _shopItems.TryGetValue((TokenShopItemId)id, out var look) ? look : null))];
    }
}
