using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>The window after a lost level: play it again, or leave.</summary>
public sealed class UskoLevelExitWindow : FrameworkBehaviour<IMatch3Scene>, IDataConsumer, IPlayGoalLevelWindow, IPlaySideCharacterQuestLevelWindow
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private LevelSelectorsModule _levelSelectors = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject(Optional = true)] private HudController? _hudController = null;

    [Authored] private Button _replayButton = null!;

    /// <summary>Hides the window by itself.</summary>
    [Authored] private Button _closeButton = null!;
    [Authored] private LevelSummary _summary = null!;
    [Authored] private HudState? _emptyHudState = null;

    /// <summary>Shows how far the player came.</summary>
    [Authored] private ContentFactory _sessionGoals = null!;

    private CompositeAnimatedWindow? _view;
    private bool _isAnswered;

    public event Action<bool>? OnLevelStartProcessStarted;

    public string From => $"replay_{_match3Module.CurrentLevelFails}";

    public string LevelId { get; private set; } = "";

    public IGoal? Goal { get; private set; }

    public ISideCharacterQuest? SideCharacterQuest { get; private set; }

    private CompositeAnimatedWindow View => _view ??= SceneObject.RequireComponent<CompositeAnimatedWindow>();

    public void SetData(IDataProvider? dataProvider)
    {
        Goal = dataProvider?.GetData<IGoal>();
        SideCharacterQuest = dataProvider?.GetData<ISideCharacterQuest>();
        if (dataProvider?.GetData<ILevelSession>() is { } session)
        {
            LevelId = session.LevelData.LevelId;
            _sessionGoals.SetData(session.Goals);
        }
        if (SideCharacterQuest is { } quest)
            _summary.ShowSideQuest(_levelsChart.GetCurrentLevelAsset(quest.PoolId), quest);
        else
            _summary.Show(_match3Module.CurrentLevelAsset, Goal);
        _match3Scene.Pause(true);
        _hudController?.DisableManualControl();
    }

    public void CloseAndLoadSelectorScene()
    {
        _match3Scene.Pause(false);
        OnceInvisible(() =>
        {
            SideCharacterQuest?.Stop();
            _levelSelectors.CurrentSelectedLevelGoal.Value = null;
            _match3Scene.InvokeExitLevel();
            _levelSelectors.LoadSelectorSceneAfterFail();
        });
    }

    protected override void OnStart()
    {
        _replayButton.Clicked += Replay;
        _closeButton.Clicked += CloseAndLoadSelectorScene;
    }

    private void Replay()
    {
        if (View.State.CurrentValue != ViewState.Visible)
            return;
        var hasLife = _levelSelectors.IsLevelStartConditionCompleted;
        OnLevelStartProcessStarted?.Invoke(hasLife);
        if (!hasLife)
        {
            BuyLife().Forget();
            return;
        }
        OnceInvisible(() =>
        {
            _match3Module.RestartLevel(null);
            _hudController?.SetupManualControlHudState(_emptyHudState);
        });
        _match3Scene.Pause(false);
        View.Hide();
    }

    private async ValueTask BuyLife()
    {
        if (!await _levelSelectors.SellLives(LevelId))
            return;
        await Wait.Until(() => IsDestroyed || View.State.CurrentValue == ViewState.Visible);
        if (!IsDestroyed)
            Replay();
    }

    /// <summary>The first press counts: the others can still be reached while the window goes.</summary>
    private void OnceInvisible(Action next)
    {
        if (_isAnswered)
            return;
        _isAnswered = true;
        View.State.Where(state => state == ViewState.Invisible).Take(1).Subscribe(_ => next());
    }
}
