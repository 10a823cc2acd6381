using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>In the contest of the week steps of the ladder count.</summary>
public sealed class CascadeWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, ICascade cascade) : BaseEvent(start, signalBus)
{
    protected override string FromDetailsAnalyticsData => "cascade";

    protected override void Subscribe() => cascade.OnCollectedChanged += OnCollectedChanged;

    protected override void Unsubscribe() => cascade.OnCollectedChanged -= OnCollectedChanged;

    private void OnCollectedChanged(int points) => Report(
        cascade.GetCompletedStagesCountByCollectedPoints(cascade.Collected) - cascade.GetCompletedStagesCountByCollectedPoints(cascade.Collected - points));
}
