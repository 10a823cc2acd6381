using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Asks whether to leave the running level, and warns in up to two steps of what is lost with it.</summary>
public sealed class UskoLevelExitConfirmWindow : FrameworkBehaviour<IMatch3Scene>, IDataConsumer
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    [Authored] private Button _exitButton = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private RectTransform? _layoutContainer = null;

    [Authored] private ProgressLostWarning _progressLostWarning = null!;

    /// <summary>Shows what the level still asks for.</summary>
    [Authored] private ContentFactory? _goals = null;

    private IInitializableView? _view;
    private IViewResolvePromise? _promise;

    public bool WasAllProgressLostShowed => _progressLostWarning.WasAllProgressLostShowed;

    private bool IsVisible => (_view ??= SceneObject.RequireComponent<IInitializableView>()).State.CurrentValue == ViewState.Visible;

    /// <summary>It goes on behind the question, and may be over before that has come. With its last goal it is won, though the board still moves.</summary>
    private bool IsLevelOver =>
        _match3Module.IsAllTargetsReached || _match3Module.IsSessionEnded
        || _sessionInfoModule.CurrentSessionInfo is not { } session || session.IsCompleteTarget()
        || session.rule.OrNone() is null or { Mode.CurrentValue: PlayingMode.ExtraMoves };

    public void SetData(IDataProvider? dataProvider)
    {
        _promise = dataProvider?.GetData<IViewResolvePromise>();
        if (!IsLevelOver)
            _match3Scene.Pause(true);
        _goals?.SetData<ISessionLevelGoal>([.. _match3Module.LevelSession.Value?.Goals.Where(goal => !goal.IsComplete.CurrentValue) ?? []]);
        if (_layoutContainer is not null)
            Layout.RebuildNow(_layoutContainer);
    }

    protected override void OnStart()
    {
        _exitButton.Clicked += OnExitButtonClick;
        _closeButton.Clicked += OnCloseButtonClick;
    }

    protected override void OnUpdate()
    {
        if (IsLevelOver)
            Close();
    }

    private void OnExitButtonClick()
    {
        if (IsVisible && !IsLevelOver && !_progressLostWarning.TryWarn())
            ExitLevel();
    }

    private void OnCloseButtonClick()
    {
        if (!IsVisible)
            return;
        _match3Scene.Pause(false);
        Close();
    }

    private void Close() => _promise?.TrySetResult();

    private void ExitLevel()
    {
        _match3Scene.Pause(false);
        _match3Scene.InvokeExitLevel();
        Close();
        _match3Scene.FailLevel(isFailByNoMoreMoves: false);
    }
}
