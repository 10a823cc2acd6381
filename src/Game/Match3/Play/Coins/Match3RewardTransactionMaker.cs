using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Pays what a level has yielded: once when all targets are reached, and what the final blast adds with the win.</summary>
public sealed class Match3RewardTransactionMaker : IDisposable
{
    private readonly IMatch3Module _match3Module;
    private readonly ITokens _tokensModule;
    private readonly IMatch3ResourcesProvider _match3ResourcesProvider;
    private readonly LevelTransactionsAnalyticsFromGetter _fromGetter;

    /// <summary>What a level may yield is settled when it starts.</summary>
    private bool _canCollectCoinsOnStartLevel;
    private int _targetCompleteScore;

    public Match3RewardTransactionMaker(
        IMatch3Module match3Module, ITokens tokensModule, IMatch3ResourcesProvider match3ResourcesProvider, LevelTransactionsAnalyticsFromGetter fromGetter)
    {
        _match3Module = match3Module;
        _tokensModule = tokensModule;
        _match3ResourcesProvider = match3ResourcesProvider;
        _fromGetter = fromGetter;
        _match3Module.OnSessionStart += OnSessionStart;
        _match3Module.OnAllTargetsIsReached += OnAllTargetsIsReachedHandler;
        _match3Module.OnSessionWin += OnSessionWin;
    }

    /// <summary>The coins that the latest level has paid so far.</summary>
    public int PaidCoins { get; private set; }

    public void Dispose()
    {
        _match3Module.OnSessionStart -= OnSessionStart;
        _match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReachedHandler;
        _match3Module.OnSessionWin -= OnSessionWin;
    }

    private static int TotalOf(ILevelSession session) => session.CollectedResourcesScores + session.CollectedScoresByBomb;

    private void OnSessionStart(ILevelSession session)
    {
        _canCollectCoinsOnStartLevel = _match3Module.CanCollectCoins;
        _targetCompleteScore = PaidCoins = 0;
    }

    private void OnAllTargetsIsReachedHandler(ILevelSession session)
    {
        _targetCompleteScore = TotalOf(session);
        Pay(_targetCompleteScore);
    }

    private void OnSessionWin(ILevelSession session)
    {
        Pay(TotalOf(session) - _targetCompleteScore);
        _targetCompleteScore = 0;
    }

    private void Pay(int coins)
    {
        if (!_canCollectCoinsOnStartLevel)
            return;
        var payment = _tokensModule.CreateTransaction(_match3ResourcesProvider.CoinTokenId, coins, _fromGetter.GetCoinsFrom());
        // The level's counter has to know before it follows.
        PaidCoins += coins;
        _tokensModule.CarryOut(payment);
    }
}
