/*
 * Turns the way out of the window into one OnLevelFailDlgSignal for each time the window is
 * enabled. The shop and purchase events and OnDisable report from here, and the click handlers of
 * the two buttons do so as well. They all meet in ReportExit, where the first reason wins and
 * later ones are dropped.
 */
using Engine.Reactive;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Reports once how the player left the window.</summary>
public sealed partial class UskoMovesOverWindow
{
    public const string HARD_BANK_EXIT_REASON = "hard_bank";
    public const string EXIT_EXIT_REASON = "exit";
    public const string COMPLETE_EXIT_REASON = "complete";
    public const string UNKNOWN_EXIT_REASON = "unknown";

    public const string BUY_HOT_OFFER_EXIT_REASON = "buy_hot_offer";

    [Inject] private LevelDlgReporter _reporter = null!;
    [Inject(Optional = true)] private IInAppPurchasesModule? _purchases = null;

    private bool _wasVisible;
    private bool _isExitRegisterOnce;

    /// <summary>Found while the window is on: it is asked for when the window goes, too.</summary>
    private HotOfferInstantiator? _hotOffer;

    /// <summary>The moves that a continue gives, or gave.</summary>
    private int _extraStepAnalyticsData;

    protected override void OnEnable()
    {
        // Opens the way for a new report, as the same window may be enabled again.
        _isExitRegisterOnce = false;
        _purchases?.OnPurchase += OnPurchase;
        _purchases?.OnCurrentOpenedShopWindowChanged += OnShopOpened;
        _hotOffer = SceneObject.GetComponentInChildren<HotOfferInstantiator>();
    }

    /// <summary>Before it a fresh window passes through all its states. From then on it may go and come again.</summary>
    protected override void OnStart() => _view.State.Where(state => state == ViewState.Visible).Subscribe(_ => _wasVisible = true).AddTo(this);

    protected override void OnDisable()
    {
        // Gets through only if no other reason was reported before. A window that never became
        // visible reports nothing.
        if (_wasVisible)
            ReportExit(UNKNOWN_EXIT_REASON);
        _purchases?.OnPurchase -= OnPurchase;
        _purchases?.OnCurrentOpenedShopWindowChanged -= OnShopOpened;
        // The subscription made in OnStart outlives a disabling and sets this again when the view
        // is next visible.
        _wasVisible = false;
        SceneObject.GetComponent<AnalyticsStepTimeGetter>()?.Clear();
        SceneObject.GetComponent<AnalyticsTapInfoGetter>()?.Clear();
    }

    /// <summary>The purse above the window leads there, too.</summary>
    private void OnShopOpened(int shopId)
    {
        // The handler is attached only to an existing _purchases, so it cannot be null here. Shops
        // for other currencies are not reported from this place.
        if (_wasVisible && shopId == _purchases!.GetDefaultShopIdToken((int)TokenId.Crystal))
            ReportExit(HARD_BANK_EXIT_REASON);
    }

    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] goods)
    {
        // Counts only an item with an analytics id that the hot offer knows as bought; without a
        // hot offer the comparison with true fails.
        if (item is PurchaseItemRuntimeData { AnalyticsItemId: { Length: > 0 } id } && _hotOffer?.IsBought(id) == true)
            ReportExit(BUY_HOT_OFFER_EXIT_REASON);
    }

    private void ReportExit(string exit)
    {
        if (_isExitRegisterOnce)
            return;
        _isExitRegisterOnce = true;
        // ExitTry is 1 before any warning, 2 once step 2 was shown and 3 once step 3 was; step 3
        // is tested first, or step 2 would hide it. With two earlier fails AttemptNumber is 3.
        var signal = new OnLevelFailDlgSignal
        {
            ExitTry = _progressLostWarning.WasStep3Showed ? 3 : _progressLostWarning.WasStep2Showed ? 2 : 1,
            AttemptNumber = _match3Module.CurrentLevelFails + 1,
            BuyExtra = _match3Module.LevelSession.Value?.ProlongationCount ?? 0,
            ExtraStep = _extraStepAnalyticsData,
            HotOfferType = _hotOffer?.OfferedItem ?? "",
        };
        _reporter.Report(signal, exit, SceneObject, "LevelFailAnalyticsComponent");
    }
}
