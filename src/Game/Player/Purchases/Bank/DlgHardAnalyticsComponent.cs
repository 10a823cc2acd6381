using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Tells that the bank was opened and what it showed, and how it was left.</summary>
public sealed class DlgHardAnalyticsComponent : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    private const string OfferWindow = "dlg_offer";

    [Inject] private BankItemsProvider _bankItemsProvider = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private IQuestStreak _questStreak = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject(Optional = true)] private BankAdPresenter? _bankAd = null;

    [Authored] private Button _backButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;
    [Authored] private InAppPurchasesWindow _window = null!;

    private Dictionary<string, int> _taps = [];
    private Dictionary<string, int> _purchases = [];
    private double _openedAt = GameTime.Unscaled.Now;
    private string _from = "";
    private BankOffering _offering = null!;
    private string _payerCohortBefore = "";
    private int _hardBefore;
    private bool _isMoreOffersClicked;
    private bool _isAdWatched;
    private bool _isOpenRegistered;
    private bool _isExitRegistered;
    private bool _isAtOffer;

    private string AdOffer => _bankAd is null || !_window.IsBankAdShown ? "none" : _bankAd.GetOfferState() == BankAdOfferState.Available ? "available" : "cooldown";

    public void SetData(IDataProvider? dataProvider)
    {
        var wanted = dataProvider?.GetData<DefaultShopItemRuntimeData>()?.PurchaseItemData?.TokenId
            ?? (_tokens.CurrentTokenPurchaseWindowData is (true, var sold) ? sold : -1);
        _from = (TokenId)wanted switch
        {
            TokenId.Coin => "gold_bank",
            TokenId.Life => "lives_bank",
            TokenId.HammerBooster or TokenId.SquashBooster or TokenId.Rocket or TokenId.ChargingBonus or TokenId.Bomb => "amulet_bank",
            _ when !_match3Module.IsMatchThreeOpened() => "map",
            _ when _match3Module.LevelSession.Value is { LevelData: var level } =>
                string.Format(_championsTournament.IsActive ? UskoMovesOverWindow.FROM_LEAGUE : UskoMovesOverWindow.FROM_CLASSIC, level.LevelId),
            _ => "restart_dlg",
        };
    }

    public void OnInAppPackagePurchase(InAppPackagePurchaseSignal signal)
    {
        if (signal.State == InAppPackagePurchaseState.Attempt)
            Count(_taps);
        else if (signal.State == InAppPackagePurchaseState.Success)
            Count(_purchases);

        void Count(Dictionary<string, int> counts) => counts[signal.PurchaseItem.OrvatItemId] = counts.GetValueOrDefault(signal.PurchaseItem.OrvatItemId) + 1;
    }

    protected override void OnWake()
    {
        base.OnWake();
        BeginVisit();
        _backButton.Clicked += () => RegisterExit("back");
        _outerTapFocus.OnOuterTapClosed += () => RegisterExit("outside");
        _window.OnSuccessfulCloseByAutoBuy += () => RegisterExit("buy_auto");
        _window.OnMorePackagesButtonClick += () => _isMoreOffersClicked = true;
        _window.OnNavigateToOffer += () =>
        {
            _isAtOffer = !_isExitRegistered;
            RegisterExit(OfferWindow);
        };
        _bankAd?.OnWatchClicked += OnAdWatched;
    }

    /// <summary>Before it a fresh window passes through all its states.</summary>
    protected override void OnStart() => SceneObject.RequireComponent<IInitializableView>().State.Subscribe(OnStateChanged).AddTo(this);

    protected override void OnDestroy()
    {
        _bankAd?.OnWatchClicked -= OnAdWatched;
        RegisterExit("unknown");
    }

    private void OnAdWatched() => _isAdWatched = true;

    private void BeginVisit()
    {
        (_taps, _purchases) = ([], []);
        _isMoreOffersClicked = _isAdWatched = _isOpenRegistered = _isExitRegistered = _isAtOffer = false;
        _payerCohortBefore = _saveStateProvider.LiveOpsActionsSave.UserCohort;
        _hardBefore = _tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue;
        _offering = new BankOffering(
            _bankItemsProvider.GetUniqueOffer()?.OrvatItemId ?? "", _bankItemsProvider.GetTemporaryOffer()?.OrvatItemId ?? "", _bankItemsProvider.NeedOrderByDescending,
            string.Join(':', _window.GetFirstPageItems().Select(item => item.OrvatItemId)));
    }

    /// <summary>Whoever comes back from an offer's window begins another visit.</summary>
    private void OnStateChanged(ViewState state)
    {
        if (state == ViewState.Showing && _isAtOffer)
        {
            BeginVisit();
            WindowVisit.Take(SceneObject);
            (_from, _openedAt) = (OfferWindow, GameTime.Unscaled.Now);
        }
        if (state != ViewState.Visible || _isOpenRegistered)
            return;
        _isOpenRegistered = true;
        _signalBus.Fire(new OnHardShopOpenSignal(_from, (float)(GameTime.Unscaled.Now - _openedAt), _offering));
    }

    private void RegisterExit(string exit)
    {
        if (_isExitRegistered)
            return;
        _isExitRegistered = true;
        _signalBus.Fire(new OnHardShopCloseSignal(
            _from, exit, _isMoreOffersClicked, _taps, _purchases, WindowVisit.Take(SceneObject).StepTime, _offering, _payerCohortBefore, _hardBefore,
            _questStreak.GetQuestStreakAnalyticsData(), AdOffer, _isAdWatched));
    }
}

/// <summary>What the player could choose from: products, by their ids.</summary>
/// <param name="SortOrder">Whether the dearest packs came first.</param>
/// <param name="Content">The first page, with colons between its products.</param>
public sealed record BankOffering(string UniqueOffer, string TempOffer, bool SortOrder, string Content);

/// <summary>The bank was opened.</summary>
/// <param name="TimeOpen">Seconds until it was there.</param>
public sealed record OnHardShopOpenSignal(string From, float TimeOpen, BankOffering Offering);

/// <summary>The bank was left.</summary>
/// <param name="BuyAttempt">How often each product was wanted.</param>
/// <param name="Buy">How often each product was bought.</param>
/// <param name="HardBefore">Crystals.</param>
/// <param name="AdOffer">Whether the free tile was "available", on "cooldown", or there was "none".</param>
public sealed record OnHardShopCloseSignal(
    string From, string Exit, bool IsMoreOffersClicked, IReadOnlyDictionary<string, int> BuyAttempt, IReadOnlyDictionary<string, int> Buy, int StepTime,
    BankOffering Offering, string PayerCohortBefore, int HardBefore, string QuestStreakLevel, string AdOffer, bool AdOfferWatched);
