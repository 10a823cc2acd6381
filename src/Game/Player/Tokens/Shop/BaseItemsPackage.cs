/*
 * Shows one thing on sale and reacts to its buy button. Data enters through the public SetData,
 * which passes the item on to the protected overload; that one fills in the purchase and then the
 * addons, and subclasses extend it by calling the base first. The button's finished response ends
 * in the abstract handler, where a subclass decides what buying means. The second class adds a
 * ribbon picked from the item's tags.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Something on sale: what is bought, what comes on top, and a button to buy it.</summary>
public abstract class BaseItemsPackage : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] protected ITokens _tokens = null!;
    [Inject] protected ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] protected IResponseButton _buyButton = null!;
    [Authored] private Image? _purchaseIcon = null;
    [Authored] private Text? _purchaseAmount = null;

    /// <summary>Shows what comes on top.</summary>
    [Authored] private Transform? _addonsContainer = null;
    [Authored] private SceneObject? _addonItem = null;

    public void SetData(IDataProvider? dataProvider)
    {
        // A null provider, or one without an item, leaves the package as it looks now.
        if (dataProvider?.GetData<DefaultShopItemRuntimeData>() is { } item)
            SetData(item);
    }

    protected virtual void SetData(DefaultShopItemRuntimeData item)
    {
        if (item.PurchaseItemData is { } bought)
            SetPurchaseInfo(bought);
        // The null check covers only the container, so a prefab that sets it must also set
        // _addonItem.
        if (_addonsContainer is not null)
            TokenItems.Create(item.Addons.Select(addon => new TokenAmountById(addon.TokenId, addon.Amount)), _addonItem!, _addonsContainer, _instantiator);
    }

    protected virtual void SetPurchaseInfo(ITokensShopItemData bought)
    {
        if (_purchaseIcon is not null)
        {
            _purchaseIcon.Sprite = GetTokenIcon(bought.TokenId);
            // A token that is unknown or has no icon switches the image off, so that no blank or
            // earlier picture stays.
            _purchaseIcon.Enabled = _purchaseIcon.Sprite is not null;
        }
        // An amount of 0 gives an empty text rather than "0".
        if (_purchaseAmount is not null)
            _purchaseAmount.Value = bought.Amount == 0 ? "" : TokenAmountText.GroupDigits(bought.Amount);
    }

    protected Sprite? GetTokenIcon(int tokenId) => _tokens.GetTokenById(tokenId)?.Icon;

    protected override void OnStart() => _buyButton.ResponseFinished += OnButtonClickAnimFinishedHandler;

    protected override void OnDestroy() => _buyButton.ResponseFinished -= OnButtonClickAnimFinishedHandler;

    protected abstract void OnButtonClickAnimFinishedHandler();
}

/// <summary>May be praised by a ribbon.</summary>
public abstract class DefaultShopWindowItemsPackage : BaseItemsPackage
{
    [Authored] private SceneObject _tape = null!;
    [Authored] private Text _tapeText = null!;
    [Authored, LocalizationKey] private string _bestOfferStrKey = "";
    [Authored, LocalizationKey] private string _popularStrKey = "";

    protected override void SetData(DefaultShopItemRuntimeData item)
    {
        base.SetData(item);
        // Tags are bits: 2 and 4 together make 6, which has both flags, and the first test wins,
        // so the best offer shows. With neither flag, or with an empty authored key, the ribbon is
        // hidden and its text left alone.
        var key = item.Tags.HasFlag(ShopItemTags.BestOffer) ? _bestOfferStrKey
            : item.Tags.HasFlag(ShopItemTags.Popular) ? _popularStrKey
            : "";
        _tape.SetActive(key.Length > 0);
        if (key.Length > 0)
            _tapeText.Value = _localization.GetText(key);
    }
}
