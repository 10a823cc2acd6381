using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>In the contest of the week each roll counts.</summary>
public sealed class JuuskoWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, IJuuskoModel juusko) : BaseEvent(start, signalBus)
{
    protected override string FromDetailsAnalyticsData => "juusko";

    protected override void Subscribe() => juusko.OnTurnMade += OnTurnMade;

    protected override void Unsubscribe() => juusko.OnTurnMade -= OnTurnMade;

    private void OnTurnMade(TurnData turn) => Report(1);
}
