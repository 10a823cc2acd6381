using Orvat.DeveVudodad.LiveOps;

namespace Game.Tests.LiveOps;

/// <summary>The calendars as the game has them, for the tests of those whose events stand there.</summary>
internal static class Calendars
{
    public static IEnumerable<LiveOpsConfig> All => Assets.Load<LiveOpsConfigsProvider>("live-ops/calendars")!.Configs.Values
        .Select(documents => LiveOpsConfig.Read(documents.Select(document => Assets.Load<TextAsset>(document.AssetId)!.Text)));

    /// <summary>All entries of these kinds.</summary>
    public static IEnumerable<LiveOpsActionData> Find(params string[] actionTypes) =>
        All.SelectMany(calendar => calendar.LiveOpsActionsData).Where(action => actionTypes.Contains(action.ActionType));
}
