/*
 * Runs a race whose points multiplier follows the row of wins kept in State. Session events from
 * the match-3 module and OnLevelWon move the streak, and GetStreakMultiplier turns it into the
 * multiplier by the steps in the config. The LastShown values hold what the views have displayed,
 * so that a view can animate from the old value to the new one. Two tutorials, each guarded by a
 * flag in the save, share StartTutorial.
 */
using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The archery arena: a race in which levels won in a row are worth more and more.</summary>
public sealed class ArcheryArenaAction : RaceAction
{
    public const string ACTION_TYPE_STRING = "archery_arena";

    private readonly IMatch3Module _match3Module;
    private readonly RaceServices _race;
    private readonly ICutScenes _cutScenes;

    public ArcheryArenaAction(
        LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TournamentServices tournamentServices, RaceServices raceServices, IFeatureToggle featureToggle,
        ICutScenes cutScenes, ILastGameSessionDataProvider lastGameSession)
        : base(launchData, services, tournamentServices, raceServices, featureToggle.GetArcheryArenaBalance())
    {
        (_match3Module, _race, _cutScenes) = (tournamentServices.Match3Module, raceServices, cutScenes);
        // Leaving the application in the middle of a level costs the streak. This must come before
        // the two copies below, or the views would start from the lost value.
        if (lastGameSession.IsApplicationOpenAfterExitFromLevel)
            CurrentWinStreak = 0;
        LastShownWinStreak = CurrentWinStreak;
        LastShownMultiplier = CurrentMultiplier;
    }

    /// <summary>With the points that were added, also those of a doubled reward.</summary>
    public event Action<int>? OnScoreAdded;

    public override string AnalyticsShortName => "aa";

    public int CurrentWinStreak
    {
        get => State.WinStreak;
        set => State.WinStreak = value;
    }

    public int CurrentMultiplier => GetStreakMultiplier(CurrentWinStreak);

    /// <summary>What the window last showed.</summary>
    public int LastShownWinStreak { get; set; }

    /// <summary>What the icon last showed.</summary>
    public int LastShownMultiplier { get; set; }

    /// <summary>What the player would lose with the level; null if nothing.</summary>
    public int? MultiplierAtStake => DoLevelsCount && IsQualificationCompleted && !IsBanned ? GetStreakMultiplier(CurrentWinStreak + 1) : null;

    public bool IsTutorialActive { get; private set; }

    protected override int UsersLimit => 50;

    protected override int Category => 4;

    protected override string TournamentTypeLogString => "ARCHERY_ARENA";

    protected override string QualificationFrom => "archery_arena_qualification";

    protected override string PrizeFrom => "archery_arena_final_reward";

    protected override int PointsMultiplier => CurrentMultiplier;

    private ILiveOpsActionsSave Save => _race.Saves.LiveOpsActionsSave;

    public override string GetAnalyticsInfo() => $"{CurrentMultiplier}";

    /// <summary>
    /// Takes the highest multiplier among the steps reached, so the order of the steps doesn't
    /// matter; with none reached it is 1. If 2 wins gave 3 and 5 wins gave 10, a streak of 4 would
    /// give 3 and a streak of 1 would give 1.
    /// </summary>
    public int GetStreakMultiplier(int winStreak) =>
        Config.StreakMultipliers.Where(step => step.MinStreak <= winStreak).Select(step => step.Multiplier).DefaultIfEmpty(1).Max();

    /// <summary>Whoever has just been let in is led on to the board, once.</summary>
    public override async Task ShowWindowAsync(OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        // Read before the base call, so that the answer dates from before the window was shown.
        var isWelcome = IsWelcomeDue;
        await base.ShowWindowAsync(analyticsData, needWaitForViewStackRelease, hidePreviousView, layersId);
        // The flag is only read here; StartSecondTutorial sets it.
        if (isWelcome && !Save.WasArcheryArenaTutorialShown)
            await ShowBoardAsync(new("dlg_level_start", "button"), needWaitForViewStackRelease: false, hidePreviousView: false, LayersId.Main);
    }

    /// <summary>What the arena is about, once for each player.</summary>
    public void StartFirstTutorial()
    {
        if (Save.WasArcheryArenaStartTutorialShown)
            return;
        // Set before StartTutorial, which fires the save signal, so that the flag is in place when
        // saving is asked for.
        Save.WasArcheryArenaStartTutorialShown = true;
        StartTutorial((Resources as ArcheryArenaResourcesProvider)?.TutorialStartCutscene);
    }

    /// <summary>What a row of wins is worth, once for each player.</summary>
    public void StartSecondTutorial()
    {
        if (Save.WasArcheryArenaTutorialShown)
            return;
        Save.WasArcheryArenaTutorialShown = true;
        StartTutorial((Resources as ArcheryArenaResourcesProvider)?.TutorialCutscene);
    }

    protected override string GetPrizeFrom(int place) => $"{PrizeFrom}_{place}";

    protected override void OnStart()
    {
        base.OnStart();
        // OnFinish removes both handlers again; a subscription added here needs its counterpart
        // there.
        _match3Module.OnSessionStart += OnSessionStart;
        _match3Module.OnSessionFail += OnSessionFail;
    }

    protected override void OnFinish()
    {
        base.OnFinish();
        _match3Module.OnSessionStart -= OnSessionStart;
        _match3Module.OnSessionFail -= OnSessionFail;
    }

    protected override void AddScore(int score)
    {
        base.AddScore(score);
        // Raised after the base has added the score.
        OnScoreAdded?.Invoke(score);
    }

    protected override void OnLevelWon(bool isQualification)
    {
        // Wins during qualification leave the streak as it is.
        if (!isQualification)
            CurrentWinStreak++;
    }

    private void OnSessionStart(ILevelSession session)
    {
        // The level starts with the icon's value up to date, so ArcheryArenaHudElement afterwards
        // counts from the multiplier at the start to the one that a win or a loss has left.
        if (DoLevelsCount)
            LastShownMultiplier = CurrentMultiplier;
    }

    private void OnSessionFail(ILevelSession session)
    {
        // Levels that don't count for the race can't cost the streak.
        if (DoLevelsCount)
            CurrentWinStreak = 0;
    }

    private void StartTutorial(IAssetReference<Graph>? lesson)
    {
        SignalBus.Fire(new SaveSignal(SaveTrigger.ArcheryArena));
        var cutscene = new CutsceneDataStruct { Cutscene = lesson is null ? null : _race.Assets.GetAsset(lesson), NeedLeaveHud = true };
        if (cutscene.IsEmpty)
        {
            // Reached when the resources are of another type or name no cutscene, since both give
            // a null lesson.
            LogException("Can't start tutorial because cutscene data is null or empty");
            return;
        }
        // Set before the start, so that a callback that came at once would still leave it false.
        IsTutorialActive = true;
        _cutScenes.StartCutscene(cutscene, () => IsTutorialActive = false);
    }
}
