using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

public sealed class LiveOpsActionsSaveTests
{
    private readonly LiveOpsActionsSave _save = new();

    [Fact]
    public void RunningActionsComeBackInOrder()
    {
        _save.ResetLaunchedActionsSaveData(
        [
            new() { ActionData = new() { ActionId = "b", Duration = "90", HudLocation = ActionHudLocation.BottomLeft }, StartDateTicks = 7 },
            new() { ActionData = new() { ActionId = "a", Groups = ["offers"] }, ActionStateJson = """{"Date":"2024-05-01T00:00:00Z"}""" },
        ]);
        Assert.Contains("\"HudLocation\":2", _save.LaunchedActionsSaveDataJsons[0]);
        Assert.Contains("\"_duration\":\"90\"", _save.LaunchedActionsSaveDataJsons[0]);

        var actions = _save.GetLaunchedActionsSaveData();
        Assert.Equal(["b", "a"], actions.Select(action => action.ActionData.ActionId));
        Assert.Equal(7, actions[0].StartDateTicks);
        Assert.Equal(["offers"], actions[1].ActionData.Groups);
        Assert.Equal("""{"Date":"2024-05-01T00:00:00Z"}""", actions[1].ActionStateJson);
    }

    [Fact]
    public void AnUnreadableActionIsDroppedAndLeavesTheOthers()
    {
        using var log = new LogLines();
        _save.LaunchedActionsSaveDataJsons.Add(
            ["""{"ActionData":{"ActionId":"a","Groups":null}}""", "{\"ActionData\":", "", """{"StartDateTicks":"soon"}"""]);

        var action = Assert.Single(_save.GetLaunchedActionsSaveData());
        Assert.Equal("a", action.ActionData.ActionId);
        Assert.Empty(action.ActionData.Groups);
        Assert.Equal(3, log.Lines.Count);
    }

    [Theory]
    [InlineData(3, new long[] { 3, 4, 5 })]
    [InlineData(0, new long[0])]
    public void OnlyTheNewestLifetimesStay(int limit, long[] starts)
    {
        for (var start = 1; start <= 5; start++)
            _save.AddLastFinishedActionLifeTime("a", start, start + 1, limit);

        Assert.Equal(starts, _save.GetLastActionLifeTimes("a").Select(lifeTime => lifeTime.StartTicks));
        Assert.Equal(starts.LastOrDefault(), _save.GetLastFinishedActionLifeTime("a")?.StartTicks ?? 0);
    }

    [Fact]
    public void AnOnboardingActionKeepsOnlyItsLatestFinish()
    {
        _save.AddOnboardingActionFinishData("a", ["x"], 1);
        _save.AddOnboardingActionFinishData("b", [], 2);
        _save.AddOnboardingActionFinishData("a", ["y"], 3);

        var finished = _save.GetFinishedOnboardingActionsData();
        Assert.Equal([("b", 2), ("a", 3)], finished.Select(action => (action.ActionId, action.FinishDateTicks)));
        Assert.Equal(["y"], finished[1].GetGroups());
    }

    [Fact]
    public void OnlyRealChangesOfTheCohortAndTheZeroWeekAreTold()
    {
        var told = new List<string>();
        _save.OnCohortChanged += cohort => told.Add(cohort + _save.UserCohort);
        _save.OnZeroWeekStarted += () => told.Add("zero week");

        _save.UserCohort = "";
        _save.UserCohort = "whale";
        _save.ApplyIsZeroWeek(true);
        _save.ApplyIsZeroWeek(true);
        _save.ResetPaymentSegmentationCalendarState();
        Assert.Throws<ArgumentNullException>(() => _save.UserCohort = null!);

        Assert.Equal(["whalewhale", "zero week"], told);
        Assert.Equal("whale", _save.UserCohort);
    }
}
