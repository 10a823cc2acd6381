using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class WeeklyContestSave : IWeeklyContestSave, ISavesPart
{
    public void AddCompletedLevelTicks(long ticks) => CompletedLevelsTicks.Add(ticks);

    public int GetCompleteLevelsCountInTimeRange(long startTicks, long endTicks) =>
        CompletedLevelsTicks.Count(ticks => ticks >= startTicks && ticks <= endTicks);

    public void RemoveCompleteLevelsBeforeTicks(long ticks) =>
        CompletedLevelsTicks.ReplaceWith(CompletedLevelsTicks.Where(completed => completed >= ticks));

    public void ClearPrevTournamentUsersData() => PrevWeeklyUsersData.Clear();

    public void AddPrevTournamentUserData(ITournamentUserData userData) => PrevWeeklyUsersData.Add(new TournamentUserData(userData));

    public List<ITournamentUserData> GetPrevTournamentUsersData() => [.. PrevWeeklyUsersData];
}
