using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Something on sale for money: says what it costs, and sells it.</summary>
public class BaseInAppPurchaseItem : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Inject] private StoreListener _storeListener = null!;
    [Inject] private IPurchasesBalance _balance = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _purchaseButton = null!;
    [Authored] private Text _priceText = null!;
    [Authored] private string _purchaseFromData = "";

    protected PurchaseItemRuntimeData PurchaseItemRuntime { get; set; } = null!;

    /// <summary>Told to the analytics.</summary>
    protected virtual string PurchaseFrom => _purchaseFromData;

    /// <summary>Whether the window around it hears of purchases.</summary>
    protected virtual bool NeedFireInAppPackagePurchaseSignal => true;

    protected virtual bool IsOnSale => _storeListener.IsAvailable(PurchaseItemRuntime.OrvatItemId);

    public virtual void SetData(IDataProvider? dataProvider) => PurchaseItemRuntime = dataProvider!.GetData<PurchaseItemRuntimeData>()!;

    protected override void OnStart()
    {
        _purchaseButton.Clicked += OnButtonClick;
        this.Watch(_ => IsOnSale).Subscribe(isOnSale => _purchaseButton.Interactable = isOnSale).AddTo(this);
        SetBuyButtonPriceText();
    }

    protected override void OnDestroy() => _purchaseButton.Clicked -= OnButtonClick;

    protected virtual void SetBuyButtonPriceText()
    {
        var item = PurchaseItemRuntime;
        var price = _storeListener.FindProduct(item.OrvatItemId)?.PriceText
            ?? _saveStateProvider.InAppSave.GetLocalizedPriceForItemId(item.StoreSpecificItemId)
            ?? $"{_balance.DefaultCurrency} {item.Price}";
        _priceText.Value = CurrencyFormatter.FormatMissingCharacters(price).Replace('.', ',');
    }

    protected virtual async Task OnRequestPurchaseCompleted(ITransaction[]? transactions, bool isSuccess, Guid attempt)
    {
        if (isSuccess)
            await ShowPurchaseConfirmWindow(transactions!);
        if (!IsDestroyed)
            Tell(isSuccess ? InAppPackagePurchaseState.Success : InAppPackagePurchaseState.Fail, transactions, attempt);
    }

    /// <summary>Until the player has seen what they have got.</summary>
    protected virtual Task ShowPurchaseConfirmWindow(ITransaction[] transactions) => _purchases.ShowPurchaseConfirmWindow(transactions, hidePreviousView: false);

    protected virtual void OnButtonClick()
    {
        var attempt = Guid.NewGuid();
        Tell(InAppPackagePurchaseState.Attempt, null, attempt);
        PurchaseItemRuntime.From = PurchaseFrom;
        var start = new StartPurchaseData(
            attempt, _saveStateProvider.LiveOpsActionsSave.UserCohort, _tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue);
        _purchases.RequestPurchase(PurchaseItemRuntime, start, (transactions, isSuccess) => OnRequestPurchaseCompleted(transactions, isSuccess, attempt));
    }

    private void Tell(InAppPackagePurchaseState state, ITransaction[]? transactions, Guid attempt)
    {
        if (NeedFireInAppPackagePurchaseSignal)
            _signalBus.Fire(new InAppPackagePurchaseSignal(PurchaseItemRuntime, state, transactions, attempt));
    }
}

/// <summary>Also shows what is in it.</summary>
public class DynamicInAppPurchaseItem : BaseInAppPurchaseItem
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private TokensResourcesProvider _tokensResources = null!;

    [Authored] private Image? _headerSprite = null;
    [Authored] private Text? _headerText = null;

    /// <summary>Has all tokens that the header does not speak of.</summary>
    [Authored] private Transform? _theRestOfTokensContainer = null;
    [Authored] private SceneObject? _tokenItemTemplate = null;

    /// <summary>Shows all amulets without end at once, if all of them are in it.</summary>
    [Authored] private SceneObject? _allUnlimitedAmuletsItem = null;
    [Authored] private Text? _crystalsAmountText = null;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        var item = PurchaseItemRuntime;
        if (item.InAppData?.Icon is { } icon)
            _headerSprite?.Sprite = icon;
        if (_headerText is not null)
            _headerText.Value = _localization.GetText(item.InAppData!.TitleLocalizationKey);
        if (_crystalsAmountText is not null)
            _crystalsAmountText.Value = $"{item.PurchaseItemData!.Amount}";
        if (_theRestOfTokensContainer is not null)
            ShowTokens([.. item.GetAllTokens()], _theRestOfTokensContainer);
    }

    private void ShowTokens(List<ITokensShopItemData> tokens, Transform container)
    {
        var amulets = tokens.FindAll(token => _tokensResources.AmuletsUnlimsTokens.Contains((TokenId)token.TokenId));
        var areTogether = _allUnlimitedAmuletsItem is not null && amulets.Count == _tokensResources.AmuletsUnlimsTokens.Count;
        TokenItems.Create(
            tokens.Except(areTogether ? amulets : []).Select(token => new TokenAmountById(token.TokenId, token.Amount)), _tokenItemTemplate!, container, _instantiator);
        if (areTogether)
            _instantiator.Create(_allUnlimitedAmuletsItem!, container.SceneObject).GetComponent<IDataConsumer>()!.SetData(new DataProvider(amulets, PurchaseItemRuntime));
    }
}
