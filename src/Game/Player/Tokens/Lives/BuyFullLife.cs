using Engine.UI;
using Orvat.DeveVudodad.HotOffers;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Sells all missing lives at once. Who can't pay is led to the seller of what is missing.</summary>
public sealed class BuyFullLife : FrameworkBehaviour<ITokens>, IDataConsumer, IPurchasableByCrystalsView
{
    [Inject] private TokensModule _tokens = null!;
    [Inject] private ShopResourcesProvider _shopResources = null!;
    [Inject] private TokenSellers _sellers = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Text _buyButtonText = null!;
    [Authored] private Image _priceIcon = null!;
    [Authored] private Button _buyButton = null!;
    [Authored] private Button _okButton = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private ISoundData? _buySound = null;
    [Authored] private ITweenSequenceData? _buyHeartAnimation = null;
    [Authored] private Transform _heartTransform = null!;
    [Authored] private ShinyEffectUI _shine = null!;
    [Authored] private float _shinyDuration = 1;

    /// <summary>What premium currency was spent on.</summary>
    [Authored] private string _hardSpendEntryType = "";

    private IInitializableView _view = null!;
    private OuterTapFocus? _outerTap;
    private IViewResolvePromise? _viewResolvePromise;
    private TokensShopRuntimeData? _lifeBalanceData;
    private IToken _life = null!;

    public event Action? OnBuyButtonClick;

    public event Action? OnOkButtonClick;

    /// <summary>True when a tap beside the window closed it.</summary>
    public event Action<bool>? OnViewManuallyClosed;

    public int PriceInCrystals => _lifeBalanceData?.PriceItemData.Amount ?? 0;

    public int PriceTokenId => _lifeBalanceData?.PriceItemData.TokenId ?? -1;

    private int MissingLives => ((ILimited)_life).Max - _life.Amount.CurrentValue;

    /// <summary>Lives may come back by themselves while the player is in another shop.</summary>
    private bool IsAnyLifeNeeded => MissingLives > 0 && !_tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited);

    private bool CanBuyContinue =>
        !IsAnyLifeNeeded || (_lifeBalanceData is not null && _tokens.GetTokenById(PriceTokenId)?.Amount.CurrentValue >= PriceInCrystals);

    public void SetData(IDataProvider? dataProvider) => _viewResolvePromise = dataProvider?.GetData<IViewResolvePromise>();

    public void TrySetViewResolvePromiseResult() => _viewResolvePromise?.TrySetResult();

    protected override void OnWake()
    {
        base.OnWake();
        _view = SceneObject.RequireComponent<IInitializableView>();
        _life = _tokens.GetTokenById((int)TokenId.Life)!;
        _lifeBalanceData = Array.Find(_shopResources.InitializedShopRuntimeData, item => item.PurchaseItemData?.TokenId == (int)TokenId.Life);
        _buyButtonText.Value = $"{PriceInCrystals}";
        _priceIcon.Sprite = _lifeBalanceData is null ? null : _tokens.GetTokenById(PriceTokenId)?.Icon;
        _buyButton.Clicked += Continue;
        _okButton.Clicked += CloseByOk;
        _closeButton.Clicked += CloseByHand;
        _outerTap = SceneObject.GetComponent<OuterTapFocus>();
        if (_outerTap is not null)
            _outerTap.OnOuterTapClosed += OnOuterTapClosed;
    }

    protected override void OnDestroy()
    {
        _buyButton.Clicked -= Continue;
        _okButton.Clicked -= CloseByOk;
        _closeButton.Clicked -= CloseByHand;
        if (_outerTap is not null)
            _outerTap.OnOuterTapClosed -= OnOuterTapClosed;
    }

    private void Continue()
    {
        OnBuyButtonClick?.Invoke();
        if (!IsAnyLifeNeeded)
            _view.Hide();
        else if (TryBuy())
            ShowSuccess().Forget();
        else
            OpenShop().Forget();
    }

    private bool TryBuy()
    {
        if (!CanBuyContinue)
            return false;
        if (!IsAnyLifeNeeded)
            return true;
        var count = MissingLives;
        _tokens.CarryOut(_tokens.CreateTransaction(PriceTokenId, -PriceInCrystals, $"lives_{count}", hardSpendEntityType: _hardSpendEntryType));
        _tokens.CarryOut(_tokens.CreateTransaction(_life.Id, count, "buy_lives"));
        return true;
    }

    private async ValueTask OpenShop()
    {
        _buyButton.Interactable = false;
        try
        {
            await _sellers.Show(PriceTokenId, () => CanBuyContinue, _lifeBalanceData);
        }
        finally
        {
            if (!IsDestroyed)
                _buyButton.Interactable = true;
        }
        if (!IsDestroyed && TryBuy())
            await ShowSuccess();
    }

    private async ValueTask ShowSuccess()
    {
        _buyButton.Interactable = false;
        _sound.PlaySound(_buySound);
        _buyHeartAnimation?.CreateTweenSequence(_heartTransform).Play(0);
        _shine.Play(_shinyDuration);
        await Wait.Seconds(_shinyDuration);
        if (IsDestroyed)
            return;
        if (_viewResolvePromise?.TrySetResult() != true)
            _view.Hide();
    }

    private void CloseByOk()
    {
        OnOkButtonClick?.Invoke();
        _view.Hide();
    }

    private void CloseByHand()
    {
        OnViewManuallyClosed?.Invoke(false);
        _view.Hide();
    }

    private void OnOuterTapClosed() => OnViewManuallyClosed?.Invoke(true);
}
