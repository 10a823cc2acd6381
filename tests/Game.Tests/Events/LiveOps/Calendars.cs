using Orvat.DeveVudodad.LiveOps;

namespace Game.Tests.LiveOps;

/// <summary>The calendars as the game has them, for the tests of those whose events stand there.</summary>
internal static class Calendars
{
    public static IEnumerable<LiveOpsConfig> All => Provider.Variants.Select(variant => Provider.Read(variant)!);

    private static LiveOpsConfigsProvider Provider => Assets.Load<LiveOpsConfigsProvider>("live-ops/calendars")!;

    /// <summary>All entries of these kinds.</summary>
    public static IEnumerable<LiveOpsActionData> Find(params string[] actionTypes) =>
        All.SelectMany(calendar => calendar.LiveOpsActionsData).Where(action => actionTypes.Contains(action.ActionType));
}
