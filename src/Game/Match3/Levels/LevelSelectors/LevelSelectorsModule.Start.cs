using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>The ways into a level.</summary>
public sealed partial class LevelSelectorsModule
{
    /// <summary>What the analytics call the scene of the former level.</summary>
    private const string FromMatch3 = "M3";

    public void StartLevel(IGoal goal)
    {
        RememberStart(goal, goal.QuestGiverInfo?.QuestGiverObjectData, goal.StoryPointId);
        if (levelsChart.GetCurrentLevelAssetFromMain() is { } levelAsset)
            StartLevel(levelAsset);
    }

    /// <summary>Does nothing without a life: the caller offers one.</summary>
    public void StartLevel(TextAsset levelAsset)
    {
        if (IsLevelStartConditionCompleted)
            match3Module.StartExternalLevel(levelAsset, null).Forget();
    }

    public void ShowGoalLevelStartView(IGoal? goal, string from)
    {
        _levelAsset = levelsChart.GetCurrentLevelAssetFromMain();
        var window = new ViewData(resourcesProvider.LevelStartWindow, new DataProvider(goal, from, _levelAsset));
        LaunchGoalStart(goal, goal?.QuestGiverInfo?.QuestGiverObjectData, goal?.StoryPointId ?? 0, _levelAsset, window, null, null);
    }

    /// <summary>After a won level, without a way over the city.</summary>
    public void ShowGoalM3NextLevelStartView(Action? onComplete)
    {
        var goal = CurrentStartedLevelGoal;
        var window = new ViewData(resourcesProvider.LevelStartM3Window, new DataProvider(goal, FromMatch3, true));
        LaunchGoalStart(
            goal, CurrentQuestGiverObjectData, goal?.StoryPointId ?? 0, levelsChart.GetCurrentLevelAssetFromMain(), window, ReturnToSelector, onComplete);

        void ReturnToSelector()
        {
            CurrentStartedLevelGoal?.StartRepeatableCutScene();
            LoadSelectorScene();
        }
    }

    public void ShowSideCharacterQuestLevelStartView(ISideCharacterQuest sideCharacterQuest, string from)
    {
        CurrentStartedLevelGoal = null;
        _levelAsset = levelsChart.GetCurrentLevelAsset(sideCharacterQuest.PoolId);
        var window = new ViewData(resourcesProvider.SideCharacterQuestLevelStartWindow, new DataProvider(sideCharacterQuest, from, _levelAsset));
        LaunchSideQuestStart(sideCharacterQuest, _levelAsset, window, null, null);
    }

    public void ShowSideCharacterQuestM3NextLevelStartView(Action? onComplete)
    {
        if (!sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest))
        {
            onComplete?.Invoke();
            LoadSelectorScene();
            return;
        }
        var window = new ViewData(resourcesProvider.SideCharacterQuestM3LevelStartWindowReference, new DataProvider(quest, FromMatch3, true));
        LaunchSideQuestStart(quest, levelsChart.GetCurrentLevelAsset(quest.PoolId), window, LoadSelectorScene, onComplete);
    }

    public void ShowChampionsTournamentLevelStart(string from, bool isPlayButtonEnabled, Action? onComplete)
    {
        _levelAsset = championsTournament.CurrentTournamentLevelAsset is { } level ? assets.GetAsset(level.AssetReference) : null;
        var window = new ViewData(
            tournamentResourcesProvider.LevelStartChampionsTournamentWindow, LayersId.Front, new DataProvider(from, _levelAsset));
        CurrentStartedLevelGoal = null;
        LaunchGoalStart(
            null, tournamentResourcesProvider.QuestBackground, resourcesProvider.TournamentStoryPointId, _levelAsset, window, LeaveLobby, onComplete);

        void LeaveLobby()
        {
            match3Module.IsStartLevelOnMatch3SceneInitializationBlocked = false;
            LoadSelectorSceneAfterFail();
        }
    }

    /// <summary>Else the level would count for the story that was played before, or for the wish that was looked at.</summary>
    private void RememberStart(IGoal? goal, IAssetReference<SceneObject>? questBackground, int storyPointId)
    {
        if (sideCharacterQuestsLauncher.TryGetPlayingQuest(out var sideCharacterQuest))
            sideCharacterQuest.Stop();
        CurrentStartedLevelGoal = CurrentSelectedLevelGoal.Value = goal;
        CurrentQuestGiverObjectData = questBackground;
        _startedStoryPointId = storyPointId;
    }

    private void LaunchGoalStart(
        IGoal? goal, IAssetReference<SceneObject>? questBackground, int storyPointId, TextAsset? levelAsset, ViewData window, Action? onClose,
        Action? onComplete)
    {
        if (IsLevelStartViewInProcess)
            return;
        if (goal is null)
            Show();
        else
            goal.StartCutScene(Show);

        void Show() => ShowStartWindow(
            levelAsset, window, () => RememberStart(goal, questBackground, storyPointId), onClose, onComplete, null).Forget();
    }

    private void LaunchSideQuestStart(
        ISideCharacterQuest quest, TextAsset? levelAsset, ViewData window, Action? onClose, Action? onComplete)
    {
        if (!IsLevelStartViewInProcess)
            ShowStartWindow(levelAsset, window, Play, onClose, onComplete, quest).Forget();

        void Play()
        {
            RememberStart(null, quest.QuestGiverInfo?.QuestGiverObjectData, storyPointId: 0);
            quest.Play();
        }
    }

    private async ValueTask ShowStartWindow(
        TextAsset? levelAsset, ViewData window, Action play, Action? close, Action? onComplete, ISideCharacterQuest? sideCharacterQuest)
    {
        PrepareReturn();
        IsLevelStartViewInProcess = true;
        try
        {
            var isPlay = await viewStack.ShowModalView<bool>(window);
            onComplete?.Invoke();
            if (!isPlay)
            {
                close?.Invoke();
                return;
            }
            play();
            if (sideCharacterQuest is not null && sideQuestLevelStartAutocompleteCheat is { IsEnabled: true } cheat)
                cheat.TryAutocompleteAfterLevelStartConfirmAsync(sideCharacterQuest).Forget();
            else if (levelAsset is not null)
                // The window has seen a life. Unlimited ones may end while it goes, and nobody would be left to offer another.
                match3Module.StartExternalLevel(levelAsset, null).Forget();
        }
        finally
        {
            // A window that failed must not keep the next one from opening.
            IsLevelStartViewInProcess = false;
        }
    }

    private void PrepareReturn()
    {
        if (scenes.CurrentSceneLoadData == commonMatch3Config.Match3SceneLoadData)
        {
            match3Module.LevelFieldShowDelay = 0;
            return;
        }
        match3Module.LevelFieldShowDelay = commonMatch3Config.LevelFieldShowDelay;
        _selectorSceneLoadData = citySceneController.IsCitySceneOpened() ? null : scenes.CurrentSceneLoadData;
    }
}
