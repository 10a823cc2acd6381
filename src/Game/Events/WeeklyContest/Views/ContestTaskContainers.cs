using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Lists the tasks of every contest.</summary>
public sealed class ChallengeContainer : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private ContentFactory _challenges = null!;

    protected override void OnStart() => _challenges.SetData(_weeklyContestModel.Challenges);
}

/// <summary>Lists those that follow other events.</summary>
public sealed class EventsContainer : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private ContentFactory _events = null!;

    protected override void OnStart() => _events.SetData(_weeklyContestModel.Events);
}
