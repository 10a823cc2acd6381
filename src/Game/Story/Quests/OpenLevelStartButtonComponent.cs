/*
 * Turns a press of the button into the next step: hiding the window, loading the league, starting
 * a goal in the city or showing the level's start view. OnStart hooks up the button, keeps the
 * label current and, if a level is awaited, has OpenOnArrival make the press by itself once the
 * scene has settled. The cases in OnPlayButtonClickHandler are tried in order, and the first that
 * fits ends the call.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.Framework.Scenes;
using Orvat.Framework.Utilities;
using Orvat.HollinOfUsko.Nakama.Impl;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Starts what is to be played next: the league's levels once the story is told.</summary>
public class OpenLevelStartButtonComponent : FrameworkBehaviour<QuestsModule>
{
    [Inject] private QuestsModule _quests = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ICitySceneController _city = null!;
    [Inject] private ChampionsTournament _championsTournament = null!;
    [Inject] private LeagueLobby _leagueLobby = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    [Authored] private IView? _window = null;
    [Authored] private string _from = "";
    [Authored] private Button _button = null!;
    [Authored] private Text? _label = null;

    /// <summary>A format with one place, for the level's number.</summary>
    [Authored, LocalizationKey] private string _labelKey = "";

    /// <summary>While the league runs, whose levels have no numbers.</summary>
    [Authored, LocalizationKey] private string _leagueLabelKey = "";

    protected override void OnStart()
    {
        _button.Clicked += OnPlayButtonClickHandler;
        if (_levelSelectors.IsLevelAwaited)
            OpenOnArrival().Forget();
        if (_label is null)
            return;
        // The key is chosen once, so a league that begins or ends later does not change it. The
        // text follows both the language and the stage: a format "Level {0}" at stage 12 gives
        // "Level 12", and a format without a place just ignores the number.
        _localization.GetLocalizedReactiveProperty(_championsTournament.IsActive ? _leagueLabelKey : _labelKey)
            .CombineLatest(_levelsChart.MainGameStage, (format, stage) => string.Format(format, stage))
            .SubscribeToText(_label)
            .AddTo(this);
    }

    /// <summary>Whoever pressed the button at home has asked already. What the story tells at this place comes first.</summary>
    private async ValueTask OpenOnArrival()
    {
        // Cleared before the wait, so that the request is used up even if this object is destroyed
        // meanwhile.
        _levelSelectors.IsLevelAwaited = false;
        await Wait.Until(() => !_scenes.IsLoading && !_storyPointEvents.IsStoryPointEventsRunning && _button.IsInteractable, DestroyToken);
        // Whatever has opened during the wait goes first: the press is then dropped, not put off.
        if (_viewStack.CurrentGuiItem.CurrentValue is null)
            OnPlayButtonClickHandler();
    }

    protected virtual void OnPlayButtonClickHandler()
    {
        // A second press while the way to the level has begun.
        if (_scenes.IsLoading)
            return;
        if (_match3Module.IsMatch3SceneOpened || _levelSelectors.IsLevelStartViewInProcess)
        {
            _window?.Hide();
            return;
        }
        if (_championsTournament.IsActive)
        {
            _window?.Hide();
            _leagueLobby.LoadChampionsTournamentScene(_from, needShowLeaderBoardTutorial: false);
            return;
        }
        // Null without an open quest. The goal is then null too, and the call goes on to the start
        // view below.
        var quest = _quests.GetFirstOrDefaultAvailableQuest() as Quest;
        var goal = quest?.GetFirstAvailablePlayableGoal();
        if (quest is not null && goal is not null && _city.IsCitySceneOpened())
        {
            // A quest with a place of its own is started with its first goal, even when that one
            // is done and the second is the first playable.
            _quests.StartCityGoal(quest, quest.IsStoryObjectQuest() ? quest.Goals[0] : goal, _from);
            return;
        }
        // Also reached without a goal or outside the city. The goal is selected before the view is
        // shown, so that the view's readers don't find the previous one.
        _viewStack.Clear();
        _levelSelectors.CurrentSelectedLevelGoal.Value = goal;
        _levelSelectors.ShowGoalLevelStartView(goal, _from);
    }
}
