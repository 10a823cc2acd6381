using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Counts the level's coins as they arrive, long before they are paid: shows what the player had at the start and what has flown here since.
/// </summary>
public sealed class M3SoftCurrencyCounter : TokenCounter
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject(Optional = true)] private ILevelSelectors? _levelSelectorsModule = null;
    [Authored] private UskoSoftCurrencyCollector? _collector = null;

    private int _startAmount;
    private bool _isCoinsAmountAdded;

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

    private int CollectedCoins => _collector is not null
        ? VisuallyCollectedCoins
        : _match3Module.LevelSession.Value is { } session ? session.CollectedResourcesScores + session.CollectedScoresByBomb : 0;

    protected override void OnWake()
    {
        base.OnWake();
        SetStartAmount();
        _match3Module.OnM3SceneLoadComplete += SetStartAmount;
        if (_collector is not null)
            _collector.OnCoinReachCounter += OnCoinReachCounter;
        if (_levelSelectorsModule is not null)
            _levelSelectorsModule.OnLevelScoresAddedToCoinsAmount += ShowPaidCoins;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!_match3Module.CanCollectCoins)
            SceneObject.SetActive(false, "the player can't collect coins yet");
        ShowAmount();
    }

    protected override void OnDestroy()
    {
        _match3Module.OnM3SceneLoadComplete -= SetStartAmount;
        if (_collector is not null)
            _collector.OnCoinReachCounter -= OnCoinReachCounter;
        if (_levelSelectorsModule is not null)
            _levelSelectorsModule.OnLevelScoresAddedToCoinsAmount -= ShowPaidCoins;
    }

    /// <summary>What the level pays is here already. Whatever is bought before belongs to the start.</summary>
    protected override void AddToVisualAmount(int value)
    {
        if (_match3Module.IsAllTargetsReached)
        {
            SetVisualAmount(Token.Amount.CurrentValue);
            return;
        }
        _startAmount += value;
        ShowAmount();
    }

    private void SetStartAmount()
    {
        _isCoinsAmountAdded = false;
        VisuallyCollectedCoins = 0;
        _startAmount = Token.Amount.CurrentValue;
        ShowAmount();
    }

    private void OnCoinReachCounter(int coinCost)
    {
        VisuallyCollectedCoins += coinCost;
        ShowAmount();
    }

    private void ShowPaidCoins()
    {
        _isCoinsAmountAdded = true;
        ShowAmount();
    }

    private void ShowAmount() => SetVisualAmount(_isCoinsAmountAdded ? Token.Amount.CurrentValue : _startAmount + CollectedCoins);
}
