using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>In the contest of the week full stages count.</summary>
public abstract class LineWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, ILineEvent lineEvent) : BaseEvent(start, signalBus)
{
    protected override void Subscribe() => lineEvent.OnScoreAdded += OnScoreAdded;

    protected override void Unsubscribe() => lineEvent.OnScoreAdded -= OnScoreAdded;

    private void OnScoreAdded(int added) =>
        Report(lineEvent.GetCompletedStagesCount(lineEvent.TokensCount) - lineEvent.GetCompletedStagesCount(lineEvent.TokensCount - added));
}
