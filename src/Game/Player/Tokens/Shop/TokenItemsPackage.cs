/*
 * Shows an item priced in tokens and carries out its purchase. SetData fills in the view and keeps
 * the button's state in line with the amount of the price token. A press tries to buy at once; if
 * that fails, the failure is signalled and the seller of the missing token opens, and when the
 * player is back the purchase is tried again. The shop hears of the result through
 * TokensPackagePurchaseSignal.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Something that costs tokens. Who has too few is led to their seller, and buys it on coming back with enough.</summary>
public sealed class TokenItemsPackage : DefaultShopWindowItemsPackage
{
    [Inject] private TokensModule _tokensModule = null!;
    [Inject] private TokenSellers _sellers = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Text? _titleText = null;
    [Authored] private Image _packageIcon = null!;
    [Authored] private Image _priceIcon = null!;
    [Authored] private Text _priceText = null!;
    [Authored] private SceneObject _discount = null!;
    [Authored] private Text _discountText = null!;

    /// <summary>Struck out, beside the price.</summary>
    [Authored] private Text _fullPriceText = null!;

    /// <summary>What premium currency was spent on.</summary>
    [Authored] private string _hardSpendEntryType = "";
    [Authored] private ISoundData? _failureSound = null;
    [Authored] private ISoundData? _successSound = null;

    /// <summary>
    /// Set by SetData, which has to run before a press or a price check.
    /// </summary>
    private TokensShopRuntimeData _item = null!;

    private IToken? PriceToken => _tokens.GetTokenById(_item.PriceItemData.TokenId);

    /// <summary>
    /// An amount equal to the price is enough: 5 tokens buy what costs 5. For an unknown token the
    /// comparison is with null and gives false.
    /// </summary>
    private bool CanBuyItem => PriceToken?.Amount.CurrentValue >= _item.PriceItemData.Amount;

    protected override void SetData(DefaultShopItemRuntimeData item)
    {
        base.SetData(item);
        // The item has to be a TokensShopRuntimeData, for the price and discount exist only there;
        // another kind makes the cast throw.
        _item = (TokensShopRuntimeData)item;
        // Without a look or a title key the authored text stays.
        if (_titleText is not null && _item.ShopItemData is { TitleLocalizationKey: { Length: > 0 } title })
            _titleText.Value = _localization.GetText(title);
        _packageIcon.Sprite = _item.ShopItemData?.Icon;
        _priceIcon.Sprite = GetTokenIcon(_item.PriceItemData.TokenId);
        _priceText.Value = $"{_item.PriceItemData.Amount}";
        // At a discount of 0 both the badge and the struck-out price are hidden, though their
        // texts are still filled in.
        _discount.SetActive(_item.Discount != 0);
        _discountText.Value = _localization.Format("shop_discount", _item.Discount);
        _fullPriceText.SceneObject.SetActive(_item.Discount != 0);
        _fullPriceText.Value = $"{_item.FullPrice}";
        // Where nobody sells what it costs, a press would lead nowhere.
        PriceToken?.Amount.Subscribe(_ => _buyButton.ResponseState = CanBuyItem || _sellers.AreThere(_item.PriceItemData.TokenId)).AddTo(this);
    }

    protected override void OnButtonClickAnimFinishedHandler()
    {
        if (TryPurchaseItem(true))
            return;
        _sound.PlaySound(_failureSound);
        // The failed attempt is told before the seller opens, so it counts even if the player
        // comes back with nothing.
        _signalBus.Fire(new TokensPackagePurchaseSignal(_item.Id, false));
        ShowShopWindow().Forget();
    }

    /// <param name="isNeedToWaitVisualEffect">Whether the shop hears of it only when the counter has what was bought.</param>
    private bool TryPurchaseItem(bool isNeedToWaitVisualEffect)
    {
        // On refusal the method returns before any sound or signal, and leaves it to the caller to
        // respond.
        if (!_tokensModule.TryPurchasePackage(_item, _hardSpendEntryType, out var transactions))
            return false;
        _sound.PlaySound(_successSound);
        var isTold = false;
        // Holds where the bought tokens fly from and what to call on arrival. The loop below hands
        // it only to the transactions of the bought token, so the price and the addons do not
        // delay the news.
        var flight = isNeedToWaitVisualEffect ? new DataProvider(_packageIcon.Transform, new OnTransactionCompletedCallback(TellOnce)) : null;
        foreach (var transaction in transactions!)
            _tokens.CarryOut(transaction, transaction.TokenId == _item.PurchaseItemData!.TokenId ? flight : null);
        // With no flight nobody would call back, so the success is told here.
        if (flight is null)
            TellOnce();
        return true;

        // Each counter of the token on screen calls back.
        void TellOnce()
        {
            // Only the first call is passed on, so one purchase gives one success signal, and a
            // package destroyed during the flight gives none.
            if (isTold || IsDestroyed)
                return;
            isTold = true;
            _signalBus.Fire(new TokensPackagePurchaseSignal(_item.Id, true));
        }
    }

    private async ValueTask ShowShopWindow()
    {
        // The seller gets a check rather than a fixed number, so each call compares the current
        // amount with the price.
        await _sellers.Show(_item.PriceItemData.TokenId, () => CanBuyItem, _item);
        // The package may have been destroyed during the wait. If it lives, the purchase is tried
        // without asking for another press, and a second refusal stays silent.
        if (!IsDestroyed)
            TryPurchaseItem(false);
    }
}
