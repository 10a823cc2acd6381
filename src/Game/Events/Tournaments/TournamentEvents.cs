using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The player has left the window of a contest.</summary>
/// <param name="DlgType">What the window showed.</param>
/// <param name="Members">How many stand on the board.</param>
/// <param name="Place">In all contests that run, as are the points.</param>
/// <param name="TournamentScores">Everybody's, from the first to the last.</param>
public sealed record OnDlgTournamentSignal(
    string DlgType, string Type, string Name, string Exit, string FromDetails, WindowVisit Window, string From, string ScoreboardId, int Members, string Place,
    string TournamentPoints, string TournamentScores, string Info);

[Event("dlg_tournament", Forced = true,
    Firebase = "dlg_type type name exit from_details step_time from scoreboard_id members place tournament_points tournament_scores info")]
public sealed record DlgTournament(
    int StepTime, string TapInfo, string DlgType, string Type, string Name,
    [OneOf("complete", "close", "unknown", "outside", "other_tab", "play", "other")] string Exit,
    string FromDetails, [OneOf("map", "dlg_level_start", "auto", "other")] string From, string ScoreboardId, [Key("members")] int MembersCount, string Place,
    string TournamentPoints, string TournamentScores, string Info) : EventData;

/// <summary>A contest's window by itself. Nobody tells it, for <see cref="DlgTournament"/> tells of all; collectors know its form.</summary>
[Event("dlg_weekly_tournament_board")]
public sealed record DlgWeeklyTournamentBoard(
    int StepTime, string TapInfo, string TournamentName, [OneOf("complete", "unknown", "close", "outside")] string Exit, string FromDetails,
    [OneOf("map", "dlg_level_start")] string From, int Count, int ServerCount, [KindOfBoard] string Type, Guid ScoreboardId, int WeeklyTournamentPlace,
    [Key("members")] int MembersCount, string TournamentScores) : EventData;

/// <inheritdoc cref="DlgWeeklyTournamentBoard"/>
[Event("dlg_weekly_tournament_qualification")]
public sealed record DlgWeeklyTournamentQualification(
    int StepTime, string TapInfo, string TournamentName, [OneOf("complete", "close", "unknown", "outside")] string Exit, [OneOf("map", "dlg_level_start")] string From)
    : EventData;

/// <inheritdoc cref="DlgWeeklyTournamentBoard"/>
[Event("dlg_league")]
public sealed record DlgLeague(
    int StepTime, string TapInfo, string TournamentName, [OneOf("complete", "close", "info", "unknown", "outside")] string Exit, string FromDetails,
    [OneOf("map", "btn", "winstreak", "dlg_level_start")] string From, [KindOfBoard] string Type, Guid ScoreboardId, [Key("members")] int MembersCount, int FinalStep,
    int LeaguePlace, string TournamentScores, int Count, int ServerCount, string Error) : EventData;

/// <inheritdoc cref="DlgWeeklyTournamentBoard"/>
[Event("dlg_league_qualification")]
public sealed record DlgLeagueQualification(
    int StepTime, string TapInfo, string TournamentName, [OneOf("complete", "unknown", "outside")] string Exit, [OneOf("map", "dlg_level_start")] string From) : EventData;

[AttributeUsage(AttributeTargets.Parameter)]
public sealed class KindOfBoardAttribute() : OneOfAttribute("lost_connection", "qualification_in_progress", "unknown", "ban", "default");

public static class TournamentDiContainerExtensions
{
    /// <summary>What contests share; the first of them binds it.</summary>
    public static void BindTournaments(this Container container)
    {
        if (container.HasBinding<TournamentServices>())
            return;
        container.Bind<TournamentServices>();
        container.DeclareSignal<OnDlgTournamentSignal>(mayBeUnheard: true);
        container.BindEvent<OnDlgTournamentSignal>(signal => new DlgTournament(
            signal.Window.StepTime, signal.Window.GetTaps(), signal.DlgType, signal.Type, signal.Name, signal.Exit, signal.FromDetails, GetPlaceOf(signal.From),
            signal.ScoreboardId, signal.Members, signal.Place, signal.TournamentPoints, signal.TournamentScores, signal.Info));
    }

    private static string GetPlaceOf(string from) => from switch
    {
        "map" or "hud" => "map",
        "dlg_level_start" or "level_start" => "dlg_level_start",
        "auto" or "session" or "city" => "auto",
        _ => "other",
    };
}
