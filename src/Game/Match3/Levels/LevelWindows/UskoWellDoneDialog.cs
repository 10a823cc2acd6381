using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Praises the player for a won level and tells how many the goal still needs. A tap anywhere closes it.</summary>
public sealed class UskoWellDoneDialog : FrameworkBehaviour<IMatch3Scene>, IDataConsumer, IPointerClick
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Inject] private IInput _input = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject(Optional = true)] private HudController? _hudController = null;

    [Authored] private IInitializableView _mainView = null!;
    [Authored] private Text _goalText = null!;
    [Authored] private Text? _questTitle = null;

    /// <summary>Formats with one place, for the number of levels that are left.</summary>
    [Authored] private string _oneMoreLevelKey = "";
    [Authored] private string _moreLevelsKey = "";

    /// <summary>Shown where nobody asked for anything.</summary>
    [Authored] private string _noGoalTitleKey = "";
    [Authored] private string _noGoalKey = "";

    /// <summary>How many of the levels that a wish takes are won. A wish for one level needs none.</summary>
    [Authored] private UskoProgressBarWithMarks? _levels = null;

    /// <summary>Says that a tap leads on, until there was one.</summary>
    [Authored] private SceneObject _hint = null!;

    /// <summary>The seconds until all stars are there, which nobody misses by a quick tap.</summary>
    [Authored] private float _celebration = 0;

    private double _beganAt;
    private bool _isClosing;

    public void SetData(IDataProvider? dataProvider)
    {
        _match3Scene.Pause(true);
        var wish = _levelSelectors.CurrentStartedLevelGoal;
        ShowLevels(wish?.CurrentStage ?? 0, wish?.NumberOfStages ?? 0);
        if (wish is not null)
            ShowTexts(wish.GoalTitle, wish.GoalWellDoneDescription, wish.NumberOfStages - wish.CurrentStage);
        else if (_sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest))
            ShowTexts(quest.GetWellDoneTitle(), quest.GetWellDoneDescription(), LevelsLeft(quest));
        else
            ShowTexts(_noGoalTitleKey, _noGoalKey, 0);
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (_isClosing || _mainView.State.CurrentValue != ViewState.Visible)
            return;
        _isClosing = true;
        _hint.SetActive(false);
        GameTimer.After((float)Math.Max(0, _beganAt + _celebration - GameTime.Scaled.Now), _mainView.Hide, owner: this);
    }

    protected override void OnStart()
    {
        if (_hudController is not null)
            _hudController.Enabled = false;
    }

    protected override void OnEnable()
    {
        _beganAt = GameTime.Scaled.Now;
        _input.RegisterFocusTarget(SceneObject);
    }

    protected override void OnDisable()
    {
        _match3Scene.Pause(false);
        _input.UnregisterFocusTarget(SceneObject);
    }

    private static int LevelsLeft(ISideCharacterQuest quest) =>
        quest.IsStageCompleted() ? 0 : quest.GetCurrentStageStepsCount() - quest.GetStepInCurrentStage();

    private void ShowLevels(int won, int all)
    {
        if (_levels is null)
            return;
        _levels.SetActive(all > 1);
        if (all <= 1)
            return;
        _levels.MarksValues = [.. Enumerable.Range(1, all).Select(level => level / (float)all)];
        _levels.ResetProgress((won - 1) / (float)all);
        _levels.TargetProgress = won / (float)all;
    }

    private void ShowTexts(string titleKey, string wellDoneKey, int levelsLeft)
    {
        if (_questTitle is not null)
            _questTitle.Value = _localization.GetText(titleKey);
        _goalText.Value = levelsLeft switch
        {
            0 => _localization.GetText(wellDoneKey),
            1 => _localization.Format(_oneMoreLevelKey, levelsLeft),
            _ => _localization.Format(_moreLevelsKey, levelsLeft),
        };
    }
}
