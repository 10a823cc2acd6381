using System.Globalization;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Spares testers a week of levels.</summary>
public sealed class WeeklyContestCheatsPart(ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<IWeeklyContestModelCheats>
{
    private const string Category = "Live Ops/WeeklyContest";

    private static readonly TimeSpan InPrevWeek = TimeSpan.FromDays(5);
    private static readonly int[] Amounts = [1, 5, 10, 50, 100, 500, 1000];

    private IWeeklyContestSave Save => saveStateProvider.LiveOpsActionsSave.GetWeeklyContestSave()!;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. GetCheatsItems("Add Weekly Contest Tokens", Module.AddTokens),
        .. GetCheatsItems("Add Current Moment Completed Levels", count => AddCompletedLevels(count, TimeSpan.Zero)),
        Field<int>($"{Category}/Add Current Moment Completed Levels", "Input", count => SetCompletedLevels(count, TimeSpan.Zero)),
        .. GetCheatsItems("Add Prev Week Completed Levels", count => AddCompletedLevels(count, InPrevWeek)),
        Field<int>($"{Category}/Add Prev Week Completed Levels", "Input", count => SetCompletedLevels(count, InPrevWeek)),
        Button(Category, "Clear completed levels", ClearCompletedLevels),
        Toggle(
            Category, "Enable activities for out of range actions", () => Module.IsActivitiesForOutOfRangeActionsEnabled,
            isOn => Module.IsActivitiesForOutOfRangeActionsEnabled = isOn),
    ];

    private IEnumerable<CheatItem> GetCheatsItems(string group, Action<int> add) =>
        Amounts.Select(amount => Button($"{Category}/{group}", amount.ToString(CultureInfo.InvariantCulture), () => add(amount)));

    private void SetCompletedLevels(int count, TimeSpan ago)
    {
        Save.RemoveCompleteLevelsBeforeTicks(Device.UtcNow.Ticks);
        AddCompletedLevels(count, ago);
    }

    private void AddCompletedLevels(int count, TimeSpan ago)
    {
        for (var i = 0; i < count; i++)
            Save.AddCompletedLevelTicks(Device.UtcNow.Ticks - ago.Ticks);
        LogLastWeekCompletedLevels();
    }

    private void ClearCompletedLevels()
    {
        Save.RemoveCompleteLevelsBeforeTicks(Device.UtcNow.Ticks);
        Log.Info("#WeeklyContestCheatsPart# Completed Levels cleared");
        LogLastWeekCompletedLevels();
    }

    private void LogLastWeekCompletedLevels()
    {
        var now = Device.UtcNow;
        Log.Info($"#WeeklyContestCheatsPart# LastWeekCompletedLevels: {Save.GetCompleteLevelsCountInTimeRange(now.AddDays(-7).Ticks, now.Ticks)}");
    }
}
