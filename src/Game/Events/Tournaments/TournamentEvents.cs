using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;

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
        "auto" => "auto",
        _ => "other",
    };
}

/// <summary>Tells how the player left the window of a contest, once for each time that it was in sight.</summary>
public sealed class DlgTournamentAnalyticsComponent : Component, IDataConsumer
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;

    [Authored] private Button? _closeButton = null;
    [Authored] private Button? _playButton = null;
    [Authored] private string _defaultDlgType = "running";
    [Authored] private string _exitOnShowRewrds = "complete";
    [Authored] private bool _isDisableFiresOtherTabExit = false;
    [Authored] private string _tournamentType = "";

    /// <summary>Tells of a contest that begins.</summary>
    [Authored] private bool _isStartWindow = false;

    private ITournamentWindow _tournamentWindow = null!;
    private TournamentAction? _tournamentAction;
    private OfferWindowAnalyticsData? _origin;
    private bool _isStarted;
    private bool _wasExitRegister;

    private string DlgType => _tournamentAction switch
    {
        { ActionType: UskanCupAction.ACTION_TYPE_STRING } when _isStartWindow => "qualification",
        _ when _isStartWindow => "start",
        _ when _tournamentWindow.IsComplete => "complete",
        null => _defaultDlgType,
        { IsTutorial: true } => "tutorial",
        { IsQualificationInProgress: true } => "qualification",
        { TournamentStateByLastRequest: NakamaTournamentState.BANNED } => "ban",
        { TournamentStateByLastRequest: NakamaTournamentState.NOT_JOINED_WITH_ERROR } => "unknown",
        { TournamentStateByLastRequest: NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET } => "lost_connection",
        _ => _defaultDlgType,
    };

    public void SetData(IDataProvider? dataProvider)
    {
        _tournamentAction = dataProvider?.GetData<TournamentAction>();
        _origin = dataProvider?.GetData<OfferWindowAnalyticsData>();
    }

    protected override void OnWake() => _tournamentWindow = SceneObject.RequireComponent<ITournamentWindow>();

    protected override void OnEnable()
    {
        WindowVisit.Take(SceneObject);
        _wasExitRegister = false;
    }

    protected override void OnStart()
    {
        _isStarted = true;
        _closeButton?.Clicked += () => FireInSight("close");
        // The button of a contest that is over leads to the prize.
        _playButton?.Clicked += () => FireInSight(_tournamentWindow.IsComplete ? _exitOnShowRewrds : "play");
        GetComponent<OuterTapFocus>()?.OnOuterTapClosed += () => FireInSight("outside");
        _tournamentWindow.OnShowRewards += () => FireInSight(_exitOnShowRewrds);
    }

    protected override void OnDisable()
    {
        if (_isStarted && _isDisableFiresOtherTabExit)
            Fire("other_tab");
    }

    protected override void OnDestroy()
    {
        if (_isStarted)
            Fire("unknown");
    }

    private void FireInSight(string exit)
    {
        if (IsRunning)
            Fire(exit);
    }

    private void Fire(string exit)
    {
        if (_wasExitRegister)
            return;
        _wasExitRegister = true;
        _signalBus.Fire(new OnDlgTournamentSignal(
            DlgType, _tournamentType, _tournamentAction?.GetCalendarActionName() ?? "", exit, _origin?.FromDetails ?? "", WindowVisit.Take(SceneObject), _origin?.From ?? "",
            _tournamentAction is { TournamentId.Length: > 0 } joined ? joined.TournamentId : $"{Guid.Empty}", _tournamentAction?.LastTrainedUsersData.Count ?? 0,
            _liveOpsActionLauncher.GetAnalyticsTournamentsPlaceJson(), _liveOpsActionLauncher.GetAnalyticsTournamentsPointsJson(),
            _tournamentAction?.GetTournamentScoresAnalyticsData() ?? "0", _tournamentAction?.GetAnalyticsInfo() ?? ""));
    }
}
