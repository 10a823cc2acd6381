using System.Globalization;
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
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private InAppPurchasesResourcesProvider _resources = null!;

    [Authored] private Button _purchaseButton = null!;
    [Authored] private Text _priceText = null!;
    [Authored] private string _purchaseFromData = "";

    private TakenPackHint? _takenHint;

    protected PurchaseItemRuntimeData PurchaseItemRuntime { get; set; } = null!;

    protected StoreListener Store => _storeListener;

    /// <summary>Told to the analytics.</summary>
    protected virtual string PurchaseFrom => _purchaseFromData;

    /// <summary>Whether the window around it hears of purchases.</summary>
    protected virtual bool NeedFireInAppPackagePurchaseSignal => true;

    protected virtual bool IsOnSale => _storeListener.IsAvailable(PurchaseItemRuntime.OrvatItemId);

    private bool IsTaken => _purchaseButton.IsRunning && !IsOnSale && _storeListener.StoreController is LocalStore { TimeToNextPack.Ticks: > 0 };

    public virtual void SetData(IDataProvider? dataProvider) => PurchaseItemRuntime = dataProvider!.GetData<PurchaseItemRuntimeData>()!;

    protected override void OnStart()
    {
        _purchaseButton.Clicked += OnButtonClick;
        this.Watch(_ => IsOnSale).Subscribe(isOnSale => _purchaseButton.Interactable = isOnSale).AddTo(this);
        this.Watch(_ => IsTaken).Subscribe(LetButtonExplain).AddTo(this);
        SetBuyButtonPriceText();
    }

    protected override void OnDestroy() => _purchaseButton.Clicked -= OnButtonClick;

    protected virtual void SetBuyButtonPriceText()
    {
        var item = PurchaseItemRuntime;
        var price = _storeListener.FindProduct(item.OrvatItemId) is { PriceText.Length: > 0 } product ? product.PriceText
            : _saveStateProvider.InAppSave.GetLocalizedPriceForItemId(item.StoreSpecificItemId) is { Length: > 0 } saved ? saved
            : $"{_balance.DefaultCurrency} {item.Price}";
        _priceText.Value = FormatPrice(price);
    }

    protected static string FormatPrice(string price) => CurrencyFormatter.FormatMissingCharacters(price).Replace('.', ',');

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

    private void LetButtonExplain(bool isTaken)
    {
        if (isTaken && _takenHint is null)
        {
            _takenHint = _instantiator.Create(_resources.TakenPackHint.Load()!, _purchaseButton.SceneObject.Parent!).RequireComponent<TakenPackHint>();
            _takenHint.LieOver(_purchaseButton);
        }
        _takenHint?.SceneObject.SetActive(isTaken);
    }

    private void Tell(InAppPackagePurchaseState state, ITransaction[]? transactions, Guid attempt)
    {
        if (NeedFireInAppPackagePurchaseSignal)
            _signalBus.Fire(new InAppPackagePurchaseSignal(PurchaseItemRuntime, state, transactions, attempt));
    }
}

/// <summary>Also shows what is in it, and what it saves where the store takes money.</summary>
public class DynamicInAppPurchaseItem : BaseInAppPurchaseItem
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private TokensResourcesProvider _tokensResources = null!;

    [Authored] private HeaderSpriteSource _headerSpriteSource = HeaderSpriteSource.InAppData;
    [Authored] private Image? _headerSprite = null;
    [Authored] private List<OverridenSpriteByOrvatItemId> _overridenHeaderSprites = [];
    [Authored] private Text? _headerText = null;
    [Authored] private SceneObject? _discountContainer = null;
    [Authored] private Text? _discountText = null;
    [Authored] private Text? _fullPriceText = null;

    /// <summary>Has what the places below have not.</summary>
    [Authored] private Transform? _theRestOfTokensContainer = null;
    [Authored] private SceneObject? _tokenItemTemplate = null;

    /// <summary>For what is endless for a while.</summary>
    [Authored] private Transform? _unlimsContainer = null;

    /// <summary>Shows all amulets without end at once, if all of them are in it.</summary>
    [Authored] private SceneObject? _allUnlimitedAmuletsItem = null;

    /// <summary>Only seen if there are any.</summary>
    [Authored] private SceneObject? _crystalsContainer = null;
    [Authored] private CrystalsSpriteSource _crystalsSpriteSource = CrystalsSpriteSource.DontUseSprite;
    [Authored] private Image? _crystalsIcon = null;
    [Authored] private Text? _crystalsAmountText = null;
    [Authored] private List<OverridenSpriteByTokenId> _overridenTokenSprites = [];

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        var item = PurchaseItemRuntime;
        if (FindHeaderSprite(item) is { } picture)
            _headerSprite?.Sprite = picture;
        if (_headerText is not null)
            _headerText.Value = _localization.GetText(item.InAppData!.TitleLocalizationKey);
        ShowDiscount(item);
        var tokens = item.GetAllTokens().ToList();
        if (_crystalsAmountText is not null)
            ShowCrystals(Take(tokens, token => token.TokenId == (int)TokenId.Crystal));
        if (_unlimsContainer is not null)
            ShowTokens(Take(tokens, token => (TokenId)token.TokenId == TokenId.LivesUnlimited || IsEndlessAmulet(token)), _unlimsContainer);
        if (_theRestOfTokensContainer is not null)
            ShowTokens(tokens, _theRestOfTokensContainer);
    }

    private static List<ITokensShopItemData> Take(List<ITokensShopItemData> tokens, Predicate<ITokensShopItemData> isWanted)
    {
        var taken = tokens.FindAll(isWanted);
        tokens.RemoveAll(isWanted);
        return taken;
    }

    private bool IsEndlessAmulet(ITokensShopItemData token) => _tokensResources.AmuletsUnlimsTokens.Contains((TokenId)token.TokenId);

    private Sprite? FindHeaderSprite(PurchaseItemRuntimeData item) => _headerSpriteSource switch
    {
        HeaderSpriteSource.InAppData => item.InAppData?.Icon,
        HeaderSpriteSource.OverridenSpritesByOrvatItemId => _overridenHeaderSprites.Find(entry => entry.OrvatItemId == item.OrvatItemId)?.Sprite,
        _ => null,
    };

    private Sprite? FindCrystalsSprite() => _crystalsSpriteSource switch
    {
        CrystalsSpriteSource.InAppData => PurchaseItemRuntime.InAppData?.Icon,
        CrystalsSpriteSource.DefaultTokenSprite => _tokens.GetTokenById((int)TokenId.Crystal)?.Icon,
        CrystalsSpriteSource.OverridenSpritesDictionary => FindTokenSprite((int)TokenId.Crystal),
        _ => null,
    };

    private Sprite? FindTokenSprite(int tokenId) => _overridenTokenSprites.Find(entry => entry.TokenId == (TokenId)tokenId)?.Sprite;

    /// <summary>What costs nothing saves nothing.</summary>
    private void ShowDiscount(PurchaseItemRuntimeData item)
    {
        var price = (float)(Store.FindProduct(item.OrvatItemId)?.Price ?? 0);
        var isCheaper = price > 0 && item.Discount > 0;
        _discountContainer?.SetActive(isCheaper);
        if (!isCheaper)
            return;
        _discountText?.Value = _localization.Format("shop_discount", item.Discount);
        _fullPriceText?.Value = FormatPrice((price / (1 - item.Discount / 100)).ToString("F2", CultureInfo.InvariantCulture));
    }

    private void ShowCrystals(List<ITokensShopItemData> crystals)
    {
        _crystalsContainer?.SetActive(crystals.Count > 0);
        _crystalsAmountText!.Value = TokenAmountText.GroupDigits(crystals.Sum(token => token.Amount));
        if (FindCrystalsSprite() is { } icon)
            _crystalsIcon?.Sprite = icon;
    }

    private void ShowTokens(List<ITokensShopItemData> tokens, Transform container)
    {
        var amulets = tokens.FindAll(IsEndlessAmulet);
        var areTogether = _allUnlimitedAmuletsItem is not null && amulets.Count == _tokensResources.AmuletsUnlimsTokens.Count;
        TokenItems.Create(
            tokens.Except(areTogether ? amulets : []).Select(token => new TokenAmountById(token.TokenId, token.Amount)), _tokenItemTemplate!, container, _instantiator,
            FindTokenSprite);
        if (areTogether)
            _instantiator.Create(_allUnlimitedAmuletsItem!, container.SceneObject).GetComponent<IDataConsumer>()!.SetData(new DataProvider(amulets, PurchaseItemRuntime));
    }
}

/// <summary>Where the large picture comes from. Without one there the template's own stays.</summary>
public enum HeaderSpriteSource
{
    InAppData = 0,
    OverridenSpritesByOrvatItemId = 1,
    UseCurrentSprite = 2,
}

/// <summary>The same for crystals that have a place of their own.</summary>
public enum CrystalsSpriteSource
{
    InAppData = 0,
    DefaultTokenSprite = 1,
    OverridenSpritesDictionary = 2,
    DontUseSprite = 3,
}

public sealed record OverridenSpriteByOrvatItemId
{
    public string OrvatItemId { get; init; } = "";

    public Sprite? Sprite { get; init; }
}

public sealed record OverridenSpriteByTokenId
{
    public TokenId TokenId { get; init; }

    public Sprite? Sprite { get; init; }
}
