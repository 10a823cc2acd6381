using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Sells a pack of one booster or amulet to whoever has none left. A running level waits meanwhile.</summary>
public sealed class BoosterPurchaseWindow : FrameworkBehaviour<IMatch3Module>, IDataConsumer
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject(Optional = true)] private IMatch3Scene? _match3Scene = null;
    [Inject] private TokensModule _tokens = null!;
    [Inject] private TokenSellers _sellers = null!;
    [Inject] private ShopResourcesProvider _shopResources = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _name = null!;
    [Authored] private Text _description = null!;
    [Authored] private string _countInfoFormat = "x{0}";
    [Authored] private Text _count = null!;
    [Authored] private Image _priceIcon = null!;
    [Authored] private Text _price = null!;
    [Authored] private Button _buyButton = null!;
    [Authored] private ISoundData? _buySound = null;

    private IInitializableView _view = null!;
    private IViewResolvePromise? _viewResolvePromise;
    private TokensShopRuntimeData? _itemData;

    /// <summary>The window closes by itself: the pack is bought, or the level needs none any more.</summary>
    public event Action? OnAutoHided;

    private IToken? PriceToken => _itemData is null ? null : _tokens.GetTokenById(_itemData.PriceItemData.TokenId);

    private bool CanBuyItem => _itemData is not null && PriceToken?.Amount.CurrentValue >= _itemData.PriceItemData.Amount;

    public void SetData(IDataProvider? dataProvider)
    {
        _viewResolvePromise = dataProvider?.GetData<IViewResolvePromise>();
        if (dataProvider?.GetData<IToken>() is { } token)
            SetData(token);
    }

    private void SetData(IToken token)
    {
        _icon.Sprite = token.Icon;
        _name.Value = _localization.GetText(token.Name);
        _description.Value = _localization.GetText(token.Description);
        _itemData = Array.Find(_shopResources.InitializedShopRuntimeData, item => item.IsActive && item.PurchaseItemData?.TokenId == token.Id);
        if (_itemData is null)
        {
            Log.Error("There is no TokensShopRuntimeData!");
            return;
        }
        _count.Value = string.Format(_countInfoFormat, _itemData.PurchaseItemData!.Amount);
        _priceIcon.Sprite = PriceToken?.Icon;
        _price.Value = $"{_itemData.PriceItemData.Amount}";
        _buyButton.Interactable = CanBuyItem || _sellers.AreThere(_itemData.PriceItemData.TokenId);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _view = SceneObject.RequireComponent<IInitializableView>();
        _buyButton.Clicked += OnBuyButtonClick;
        if (_match3Scene is null)
            return;
        // Not only while the window is seen: another shop may lie over it.
        _match3Scene.Pause(true);
        _match3Scene.OnAllTargetsIsReached += AutoHide;
    }

    protected override void OnDestroy()
    {
        _buyButton.Clicked -= OnBuyButtonClick;
        if (_match3Scene is null)
            return;
        _match3Scene.OnAllTargetsIsReached -= AutoHide;
        _match3Scene.Pause(false);
    }

    private static string GetHardSpendEntryTypeByBoosterId(int tokenId)
    {
        switch ((TokenId)tokenId)
        {
            case TokenId.HammerBooster:
                return "hammer_pack";
            case TokenId.Rocket:
                return "rockets_pack";
            case TokenId.ChargingBonus:
                return "rainbow_pack";
            case TokenId.Bomb:
                return "bombs_pack";
            case TokenId.HorizontalBooster:
                return "horizontal_booster_pack";
            case TokenId.VerticalBooster:
                return "vertical_booster_pack";
            case TokenId.Shuffler:
                return "shuffler_pack";
            default:
                Log.Error($"#BoosterPurchaseWindow# Cannot find booster with id {(TokenId)tokenId}!");
                return "";
        }
    }

    private void OnBuyButtonClick() => PurchaseProcess().Forget();

    private async ValueTask PurchaseProcess()
    {
        if (_itemData is null || TryPurchaseItem())
            return;
        _buyButton.Interactable = false;
        await _sellers.Show(_itemData.PriceItemData.TokenId, () => CanBuyItem, _itemData);
        if (IsDestroyed)
            return;
        if (TryPurchaseItem())
            _viewResolvePromise?.TrySetResult();
        else
            _buyButton.Interactable = true;
    }

    private bool TryPurchaseItem()
    {
        var tokenId = _itemData!.PurchaseItemData!.TokenId;
        if (!CanBuyItem || !_tokens.TryPurchasePackage(_itemData, GetHardSpendEntryTypeByBoosterId(tokenId), out var transactions))
            return false;
        _sound.PlaySound(_buySound);
        foreach (var transaction in transactions!)
        {
            _tokens.CarryOut(transaction, transaction.TokenId == tokenId ? new DataProvider(_icon.Transform) : null);
            if (transaction.TokenId == tokenId)
                _match3Module.OnBuyBooster(tokenId, transaction.Value);
        }
        AutoHide();
        return true;
    }

    private void AutoHide()
    {
        OnAutoHided?.Invoke();
        _view.Hide();
    }
}
