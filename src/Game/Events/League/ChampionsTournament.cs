using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <inheritdoc cref="IChampionsTournament"/>
/// <remarks>It begins with the story's last level and ends when there is more to be told. Points and place stay for the next time.</remarks>
public sealed class ChampionsTournament(
    ISaveStateProvider saveStateProvider, IMatch3Module match3Module, ILevelsChart levelsChart, IQuests quests, IQuestsTimersDataProvider questsTimers,
    ChampionsTournamentLeaderboard leaderboard, LeagueSeries series, LeagueLobby lobby, LeagueStory story, LeagueInCity leagueInCity)
    : IChampionsTournament, IInitializable, IDisposable
{
    private IDisposable? _mainGameStageSubscription;

    public event Action? OnTournamentBecomeInactive;

    public bool IsActive => Save.IsActive;

    public bool HasStarted => Save.HasStarted;

    public bool IsBanned => Save.IsBanned;

    public int Scores => Save.Scores;

    public int Rank => leaderboard.Rank;

    public ILevelAssetData? CurrentTournamentLevelAsset => series.CurrentTournamentLevelAsset;

    public bool WasTournamentActiveOnLastLevelLoad => lobby.WasTournamentActiveOnLastLevelLoad;

    public bool NeedShowLeaderboardTutorial => lobby.NeedShowLeaderboardTutorial;

    public string LevelStartOpenFrom
    {
        get => lobby.LevelStartOpenFrom;
        set => lobby.LevelStartOpenFrom = value;
    }

    private IChampionsTournamentSavesPart Save => saveStateProvider.ChampionsTournamentSave;

    /// <summary>There is more to tell, and only its day has not come.</summary>
    private bool IsQuestWaitingForTimer => quests.AllAvailableQuestsIncludingHidden is { Count: > 0 } all
        ? questsTimers.IsQuestHasTimer(all.First())
        : questsTimers.TryGetWaitingQuestTimer(out _, out _);

    private bool IsStoryGoingOn => quests.AllAvailableQuestsIncludingHidden.Count > 0 && !IsQuestWaitingForTimer;

    public void Initialize()
    {
        leaderboard.Follow();
        if (IsActive && IsStoryGoingOn)
            FinishChampionsTournament();
        else if (IsActive)
            Resume().Forget();
        else if (quests.AllAvailableQuestsIncludingHidden.Count == 0 && !quests.CanStoryGoOn)
        {
            // Who had heard the whole story before there was a league.
            StartByContentLevelsComplete();
        }
        else if (HasStarted)
            leagueInCity.ShowClosed();
    }

    public void Dispose() => _mainGameStageSubscription?.Dispose();

    public void SubscribeToMainGameStageUpdate()
    {
        _mainGameStageSubscription?.Dispose();
        _mainGameStageSubscription = levelsChart.MainGameStage.Subscribe(_ =>
        {
            if (!IsActive && quests.AvailableQuests.Count == 0)
                StartByContentLevelsComplete();
        });
    }

    public void StartByContentLevelsComplete()
    {
        if (!IsActive)
            StartTournament().Forget();
    }

    public void FinishChampionsTournament()
    {
        if (!IsActive)
            return;
        series.EndCounting();
        match3Module.IsActiveChampionsTournament = Save.WasTournamentStartCutsceneShown = Save.IsActive = false;
        Guarded.Tell(OnTournamentBecomeInactive);
        story.TellOfTheEnd(IsQuestWaitingForTimer);
        leagueInCity.Close();
    }

    public void StartLobbyLogic(Action? onComplete, bool needShowTournamentWindow) => lobby.Enter(onComplete, needShowTournamentWindow).Forget();

    public Task ShowChampionsTournamentWindow(OfferWindowAnalyticsData metaData, LayersId layersId, bool isModalView) =>
        lobby.ShowWindow(metaData, layersId, isModalView);

    public void CompleteLeaderboardTutorial() => lobby.CompleteLeaderboardTutorial();

    private async Task Resume()
    {
        // Whoever closed the game before they saw how it began sees that now.
        var isFirst = !story.WasEndTold;
        if (!Save.WasTournamentStartCutsceneShown && (isFirst || !story.WasReturnTold))
            story.TellOfTheStart(isFirst, IsQuestWaitingForTimer);
        else
            Save.WasTournamentStartCutsceneShown = true;
        await BeginToCount();
    }

    private async Task StartTournament()
    {
        var isFirst = !HasStarted;
        Save.IsActive = true;
        await BeginToCount();
        if (!IsActive)
            return;
        story.TellOfTheStart(isFirst, IsQuestWaitingForTimer);
        story.TellNow();
        if (isFirst)
        {
            (Save.FirstStartVersion, Save.HasStarted) = (Device.ApplicationVersion, true);
            await leaderboard.JoinAsync();
        }
        await leaderboard.SynchronizeScoreAsync();
    }

    private async Task BeginToCount()
    {
        series.BeginCounting();
        match3Module.IsActiveChampionsTournament = true;
        leagueInCity.Open(IsQuestWaitingForTimer);
        await series.InitTournamentLevelsAsync();
        if (series.TournamentLevels.Count > 0)
            return;
        Log.Exception(new InvalidDataException("The league has no levels"));
        series.EndCounting();
        match3Module.IsActiveChampionsTournament = Save.IsActive = false;
    }
}
