using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the level's coins as they arrive, long before they are paid, and shows what the player really has when the level is over.</summary>
public sealed class M3SoftCurrencyCounter : TokenCounter
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Match3RewardTransactionMaker _reward = null!;
    [Authored] private UskoSoftCurrencyCollector? _collector = null;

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

    /// <summary>What was paid already is still on its way here, so it counts only once it arrives.</summary>
    protected override int ShownAmount =>
        Token.Amount.CurrentValue + (_match3Module.IsSessionEnded ? 0 : CollectedCoins - _reward.PaidCoins);

    private int CollectedCoins => _collector is not null
        ? VisuallyCollectedCoins
        : _match3Module.LevelSession.Value is { } session ? session.CollectedResourcesScores + session.CollectedScoresByBomb : 0;

    protected override void OnWake()
    {
        base.OnWake();
        _match3Module.OnM3SceneLoadComplete += BeginAnew;
        if (_collector is not null)
            _collector.OnCoinReachCounter += OnCoinReachCounter;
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
        if (_collector is not null)
            _collector.OnCoinReachCounter -= OnCoinReachCounter;
    }

    private void BeginAnew()
    {
        VisuallyCollectedCoins = 0;
        SetVisualAmount(ShownAmount);
    }

    private void OnCoinReachCounter(int coinCost)
    {
        VisuallyCollectedCoins += coinCost;
        SetVisualAmount(ShownAmount);
    }
}
