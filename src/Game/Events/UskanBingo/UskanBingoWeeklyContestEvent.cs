using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>In the contest of the week each singer that was wanted counts.</summary>
public sealed class UskanBingoWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, IUskanBingo bingo) : BaseEvent(start, signalBus)
{
    protected override string FromDetailsAnalyticsData => "bingo";

    protected override void Subscribe() => bingo.OnCorrectTileSelected += OnCorrectTileSelected;

    protected override void Unsubscribe() => bingo.OnCorrectTileSelected -= OnCorrectTileSelected;

    private void OnCorrectTileSelected() => Report(1);
}
