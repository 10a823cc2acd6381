using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows what the player has, as all counters do, and apart from it the coins of the level that have arrived but are not paid yet.</summary>
public sealed class M3SoftCurrencyCounter : TokenCounter
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Match3SceneSubmodule _match3 = null!;
    [Inject] private Match3RewardTransactionMaker _reward = null!;
    [Authored] private UskoSoftCurrencyCollector? _collector = null;
    [Authored] private SceneObject? _unpaid = null;
    [Authored] private Text? _unpaidLabel = null;

    public event Action<int>? OnVisuallyCollectedCountChanged;

    public int VisuallyCollectedCoins
    {
        get;
        set
        {
            field = value;
            OnVisuallyCollectedCountChanged?.Invoke(value);
        }
    }

    /// <summary>What is paid may still be on its way here.</summary>
    private int UnpaidCoins => _match3Module.IsSessionEnded ? 0 : Math.Max(0, CollectedCoins - _reward.PaidCoins);

    private int CollectedCoins => _collector is not null
        ? VisuallyCollectedCoins
        : _match3Module.LevelSession.Value is { } session ? session.CollectedResourcesScores + session.CollectedScoresByBomb : 0;

    protected override void OnWake()
    {
        base.OnWake();
        _match3Module.OnM3SceneLoadComplete += BeginAnew;
        _match3Module.OnSessionEnd += ShowUnpaid;
        if (_collector is not null)
            _collector.OnCoinReachCounter += OnCoinReachCounter;
        _match3.SelectedBoosterId.Subscribe(_ => ShowUnpaid()).AddTo(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!_match3Module.CanCollectCoins)
            SceneObject.SetActive(false, "the player can't collect coins yet");
    }

    protected override void OnDestroy()
    {
        _match3Module.OnM3SceneLoadComplete -= BeginAnew;
        _match3Module.OnSessionEnd -= ShowUnpaid;
        if (_collector is not null)
            _collector.OnCoinReachCounter -= OnCoinReachCounter;
    }

    protected override void AddToVisualAmount(int value)
    {
        base.AddToVisualAmount(value);
        ShowUnpaid();
    }

    private void BeginAnew()
    {
        VisuallyCollectedCoins = 0;
        SetVisualAmount(ShownAmount);
        ShowUnpaid();
    }

    private void OnCoinReachCounter(int coinCost)
    {
        VisuallyCollectedCoins += coinCost;
        ShowUnpaid();
    }

    /// <summary>They stand over the edge of the dark behind a chosen booster.</summary>
    private void ShowUnpaid()
    {
        _unpaid?.SetActive(UnpaidCoins > 0 && !_match3.IsBoosterSelected, "there are no such coins, or a booster is chosen");
        if (_unpaidLabel is not null)
            _unpaidLabel.Value = $"+{UnpaidCoins}";
    }
}
