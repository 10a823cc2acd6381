/*
 * Answers the aggregator's request with a Step2 entry of one life, from Initialize until Dispose.
 */
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Reminds of the life that goes with every lost level.</summary>
public sealed class LifeProgressLostSetter(ITokens tokens, IGameProgressData gameProgressData, ProgressLostAggregator progressLostAggregator) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddLife;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddLife;

    private void AddLife()
    {
        // Nothing is added before StartBurnLife has been activated, nor while the player has a
        // positive amount of LivesUnlimited; the warning then leaves the life out.
        if (gameProgressData.IsPersistentTriggerTypeActivated(PersistentProgressTriggerType.StartBurnLife) && !tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited))
            progressLostAggregator.AddProgressLostData(new ProgressLostData(null, "1", ProgressLostStep.Step2, ProgressLostType.Life));
    }
}
