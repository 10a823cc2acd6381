using Orvat.DeveVudodad.Cascades;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>Warns of the event's points that go with the level.</summary>
public sealed class CascadeProgressLostSender(ICascade cascade, ICascadeCounter counter, ProgressLostAggregator progressLostAggregator)
    : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddPoints;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddPoints;

    private void AddPoints()
    {
        if (counter.HasProgress)
            progressLostAggregator.AddProgressLostData(
                new ProgressLostData(cascade.LostIconSprite, counter.LostText, ProgressLostStep.Step2, ProgressLostType.Cascade));
    }
}
