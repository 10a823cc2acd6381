/*
 * Adds an entry for the session's coins whenever the aggregator asks, from Initialize until
 * Dispose.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Warns of the coins that the level has yielded.</summary>
public sealed class CoinsProgressLostSetter(IMatch3Module match3Module, ProgressLostAggregator progressLostAggregator, ILocalization localization) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddCoins;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddCoins;

    private void AddCoins()
    {
        // Without a session, or with a score of 0, the pattern does not match and nothing is
        // added. A score of 30 gives a Step2 entry with 30 put into the localized text.
        if (match3Module.CanCollectCoins && match3Module.LevelSession.Value is { CollectedResourcesScores: > 0 and var coins })
            progressLostAggregator.AddProgressLostData(new ProgressLostData(null, localization.Format("moves_over_coins", coins), ProgressLostStep.Step2, ProgressLostType.Coins));
    }
}
