using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The button beside it opens a shop that takes money.</summary>
public sealed class OpenInAppShopButton : FrameworkBehaviour<InAppPurchasesModule>
{
    // Levels that are played by themselves have no shop.
    [Inject(Optional = true)] private InAppPurchasesModule? _purchases = null;
    [Authored, InAppShopId] private InAppShopId _shopId = InAppShopId.PremiumCurrencyShop;

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += OpenShop;
    }

    protected override void OnDestroy() => _button.Clicked -= OpenShop;

    private void OpenShop() => _purchases?.ShowShopWindow((int)_shopId, null).Forget();
}
