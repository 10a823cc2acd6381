/*
 * Gathers what happens during one visit to the coins' shop and fires a single
 * OnSoftShopCloseSignal when the visit ends. SetData tells where the player came from, purchase
 * signals raise the two counters, and the back button, an outer tap, the automatic close, the
 * opening of the crystal shop or destruction end in RegisterExit. The first exit wins until
 * OnEnable starts a new visit.
 */
using Engine.UI;
using Orvat.DeveVudodad.Purchases;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Tells how the coins' shop was left, and what was bought there. Who comes back to it from the bank enters it anew.</summary>
public sealed class DlgGoldAnalyticsComponent : FrameworkBehaviour<ITokens>, IDataConsumer
{
    private const string HardBank = "hard_bank";

    [Inject] private SignalBus _signalBus = null!;
    [Inject(Optional = true)] private IInAppPurchasesModule? _purchases = null;

    [Authored] private Button _backButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;
    [Authored] private DefaultShopWindow _window = null!;

    private readonly Dictionary<int, int> _purchaseClicksData = [];
    private readonly Dictionary<int, int> _purchaseSuccessfulData = [];
    private string _from = "";
    private bool _isExitRegisteredOnce;
    private bool _isLeftForBank;

    /// <summary>
    /// A missing or empty origin counts as "map".
    /// </summary>
    public void SetData(IDataProvider? dataProvider) => _from = dataProvider?.GetData<string>() is { Length: > 0 } from ? from : "map";

    public void OnTokensPackagePurchase(TokensPackagePurchaseSignal signal)
    {
        // Each signal is an attempt, and a successful one is also a purchase: a failure and then a
        // success for pack 7 give 2 attempts and 1 purchase.
        Count(_purchaseClicksData);
        if (signal.IsSuccess)
            Count(_purchaseSuccessfulData);

        void Count(Dictionary<int, int> counts) => counts[signal.PackageId] = counts.GetValueOrDefault(signal.PackageId) + 1;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _outerTapFocus.OnOuterTapClosed += () => RegisterExit("outside");
        _window.OnSuccessfulCloseByAutoBuy += () => RegisterExit("buy_auto");
        _backButton.Clicked += () => RegisterExit("back");
        // The purchases module is injected as optional, so without it the exit to the bank goes
        // unnoticed. This subscription is undone in OnDestroy.
        if (_purchases is not null)
            _purchases.OnCurrentOpenedShopWindowChanged += OnShopOpened;
    }

    protected override void OnEnable()
    {
        // Being enabled after leaving for the bank means the player is back from there, so the
        // next exit reports the bank as its origin.
        if (_isLeftForBank)
            _from = HardBank;
        // Both flags are cleared together, which lets the new visit register an exit of its own.
        _isLeftForBank = _isExitRegisteredOnce = false;
    }

    protected override void OnDestroy()
    {
        // This reports only a visit that no other exit has ended; otherwise the guard in
        // RegisterExit drops it.
        RegisterExit("unknown");
        if (_purchases is not null)
            _purchases.OnCurrentOpenedShopWindowChanged -= OnShopOpened;
    }

    private void OnShopOpened(int shopId)
    {
        // Only the default shop for crystals counts as the bank; other shops opening on top do not
        // end the visit.
        if (shopId != _purchases!.GetDefaultShopIdToken((int)TokenId.Crystal))
            return;
        RegisterExit(HardBank);
        _isLeftForBank = true;
    }

    private void RegisterExit(string exit)
    {
        if (_isExitRegisteredOnce)
            return;
        _isExitRegisteredOnce = true;
        // The signal gets copies because the counters are cleared right after; a listener that
        // kept the originals would find them empty.
        _signalBus.Fire(new OnSoftShopCloseSignal(
            _from, exit, new Dictionary<int, int>(_purchaseClicksData), new Dictionary<int, int>(_purchaseSuccessfulData), WindowVisit.Take(SceneObject)));
        _purchaseClicksData.Clear();
        _purchaseSuccessfulData.Clear();
    }
}

/// <summary>The coins' shop was left.</summary>
/// <param name="BuyAttempt">How often each pack was wanted.</param>
/// <param name="Buy">How often each pack was bought.</param>
public sealed record OnSoftShopCloseSignal(
    string From, string Exit, IReadOnlyDictionary<int, int> BuyAttempt, IReadOnlyDictionary<int, int> Buy, WindowVisit Visit);
