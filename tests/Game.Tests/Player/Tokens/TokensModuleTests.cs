/*
 * Checks the two stages of a transaction in TokensModule: creating it changes the balance and
 * reports it, and carrying it out shows it on the counter. A pending transaction joins the balance
 * only when it is applied. The constructor attaches two listeners, so that _signals collects the
 * reported changes and _shown the values passed on to the coin counter. The tests compare these
 * lists with the balance, and also cover analytics, packages and a restart.
 */
using Engine.Injection;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Tokens;

/// <summary>Transactions in the running game, from the first start on.</summary>
public sealed class TokensModuleTests : GameTest
{
    private const int Coin = (int)TokenId.Coin;
    private const int Crystal = (int)TokenId.Crystal;

    private readonly List<OnTokenAmountChangedSignal> _signals = [];
    private readonly List<int> _shown = [];
    private readonly TokensModule _tokens;

    public TokensModuleTests()
    {
        // Subscribed before a test waits for home, so that the report of the starting coins is
        // caught too.
        Services.Resolve<SignalBus>().Subscribe<OnTokenAmountChangedSignal>(_signals.Add);
        _tokens = Services.Resolve<TokensModule>();
        _tokens.GetTokenCounterMediator(Coin).OnValueUpdated += (value, _) => _shown.Add(value);
    }

    private int Coins => _tokens.GetTokenById(Coin)!.Amount.CurrentValue;

    [Fact]
    public void ATransactionCountsAtOnceAndIsShownWhenCarriedOut()
    {
        var before = Coins;
        var gain = _tokens.CreateTransaction(Coin, 30, "test");
        var pending = _tokens.CreateTransaction(Coin, 12, "test", isPendingTransaction: true);
        // The 30 count at once, while the pending 12 do not and nothing has been shown.
        Assert.Equal((before + 30, 0), (Coins, _shown.Count));
        Assert.Equal([gain, pending], _tokens.GetCurrentTransactionsForToken(Coin));

        _tokens.ApplyPendingTransaction(pending);
        // Applying twice must count once, which gives 42 more coins and not 54.
        _tokens.ApplyPendingTransaction(pending);
        _tokens.CarryOut([gain, pending]);
        _tokens.CarryOut(gain);
        Assert.Equal(before + 42, Coins);
        // Carried out together, the two are shown as one value, 30 + 12. The repeated CarryOut of
        // gain adds nothing.
        Assert.Equal([42], _shown);

        _tokens.CarryOut(_tokens.CreateTransaction(Coin, -100000, "test"));
        Assert.Equal(0, Coins);
        // The balance stops at zero, but the report keeps the full -100000 that was asked for.
        Assert.Equal([30, 12, -100000], Reported(Coin));
    }

    [Fact]
    public void WhoWaitsForTheCounterIsCalledEvenWithoutOne()
    {
        var calls = 0;
        var provider = new DataProvider(new OnTransactionCompletedCallback(() => calls++));
        var gain = _tokens.CreateTransaction(Crystal, 1, "test");
        _tokens.CarryOut(gain, provider);
        // This gain was already carried out, yet its caller is still waiting and must be called,
        // which makes two.
        _tokens.CarryOut([gain], provider);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void AnalyticsHearOfGainsAndSpendsWithAllCrystalsSoFar()
    {
        var told = new List<TokenChangeSignal>();
        var bus = Services.Resolve<SignalBus>();
        bus.Subscribe<BalanceSpendSignal>(told.Add);
        bus.Subscribe<HardGetSignal>(told.Add);
        bus.Subscribe<HardSpendSignal>(told.Add);
        // Read beforehand, because the totals expected below build on what has been counted so
        // far.
        var before = Services.Resolve<ISaveStateProvider>().TokenSavesPart.HardGetTotal;
        _tokens.CreateTransaction(Coin, -5, "test");
        // A change of zero is told to nobody, so four transactions give three signals.
        _tokens.CreateTransaction(Coin, 0, "test");
        _tokens.CreateTransaction(Crystal, 900, "gift", fromDetails: "day 3");
        _tokens.CreateTransaction(Crystal, -700, "shop", hardSpendEntityType: "coins");
        // Spends are told as positive counts. HardGetTotal sums gains only, so it stays at before
        // + 900 after 700 are spent.
        Assert.Equal(
            [
                new BalanceSpendSignal { Count = 5, EntityType = "gold", From = "test", HardGetTotal = before },
                new HardGetSignal { Count = 900, From = "gift", FromDetails = "day 3", HardGetTotal = before + 900 },
                new HardSpendSignal { Count = 700, EntityType = "coins", From = "shop", HardGetTotal = before + 900, HardSpendTotal = 700 },
            ],
            told);
    }

    [Fact]
    public void AnUnknownTokenChangesNothing()
    {
        Assert.Throws<KeyNotFoundException>(() => _tokens.CreateTransaction(99, 5, "test"));
        Assert.Empty(_tokens.GetCurrentTransactionsForToken(99));
        Assert.False(_tokens.IsTokenExistAndPositiveAmount(99));
    }

    [Fact]
    public void APackageIsPaidAndGivenAtOnceOrNotAtAll()
    {
        var package = Services.Resolve<ShopResourcesProvider>().InitializedShopRuntimeData.First(item => item.PriceItemData.TokenId == Crystal);
        var price = package.PriceItemData.Amount;
        // Brings the crystals to exactly one below the price, whatever the balance was.
        _tokens.CreateTransaction(Crystal, price - 1 - _tokens.GetTokenById(Crystal)!.Amount.CurrentValue, "test");
        Assert.False(_tokens.TryPurchasePackage(package, "coins", out var transactions));
        Assert.Null(transactions);

        _tokens.CreateTransaction(Crystal, 1, "test");
        var before = Coins;
        Assert.True(_tokens.TryPurchasePackage(package, "coins", out transactions));
        // The price comes first and the goods second, and both are already in the balance before
        // anything is carried out.
        Assert.Equal([-price, package.PurchaseItemData!.Amount], transactions!.Select(transaction => transaction.Value));
        Assert.Equal((0, before + package.PurchaseItemData.Amount), (_tokens.GetTokenById(Crystal)!.Amount.CurrentValue, Coins));
    }

    [Fact]
    public void ANewPlayerIsToldAboutOnceAndKeepsWhatTheyGet()
    {
        WaitForHome();
        Assert.Equal([1000], Reported(Coin));
        _tokens.CarryOut(_tokens.CreateTransaction(Coin, 77, "test"));
        // Asks for a save now, since the next start has to find 1000 + 77 coins in it.
        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);

        _signals.Clear();
        StartGame();
        // The restarted game is asked for its own bus, since the constructor subscribed before the
        // restart. The list must stay empty, because starting coins are reported to a new player
        // only.
        Services.Resolve<SignalBus>().Subscribe<OnTokenAmountChangedSignal>(_signals.Add);
        WaitForHome();
        Assert.Equal(1077, Services.Resolve<ITokens>().GetTokenById(Coin)!.Amount.CurrentValue);
        Assert.Empty(_signals);
    }

    /// <summary>
    /// Evaluated when it is read, so each call sees the signals gathered up to then.
    /// </summary>
    private IEnumerable<int> Reported(int tokenId) => _signals.Where(signal => signal.Id == tokenId).Select(signal => signal.Count);
}
