using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Asks whether to leave the running level, and warns in up to two steps of what is lost with it.</summary>
public sealed class UskoLevelExitConfirmWindow : FrameworkBehaviour<IMatch3Scene>, IDataConsumer
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ProgressLostAggregator _progressLostAggregator = null!;

    [Authored] private Button _exitButton = null!;
    [Authored] private Button _closeButton = null!;
    [Authored] private RectTransform? _layoutContainer = null;

    /// <summary>The plain question.</summary>
    [Authored] private SceneObject _firstStage = null!;
    [Authored] private ITweenSequenceData? _firstStageHideTween = null;
    [Authored] private SceneObject _step2Bubble = null!;
    [Authored] private ITweenSequenceData? _step2ShowTween = null;
    [Authored] private ITweenSequenceData? _step2HideTween = null;
    [Authored] private SceneObject _step3Bubble = null!;
    [Authored] private ITweenSequenceData? _step3ShowTween = null;

    private IInitializableView? _view;
    private IViewResolvePromise? _promise;
    private bool _wasStep2Showed;
    private bool _wasStep3Showed;

    public bool WasAllProgressLostShowed => _wasStep2Showed && _wasStep3Showed;

    private bool IsVisible => (_view ??= SceneObject.RequireComponent<IInitializableView>()).State.CurrentValue == ViewState.Visible;

    public void SetData(IDataProvider? dataProvider)
    {
        _promise = dataProvider?.GetData<IViewResolvePromise>();
        _match3Scene.Pause(true);
        _match3Scene.OnAllTargetsIsReached += Close;
        _match3Module.OnMovesOver += OnMovesOver;
        if (_layoutContainer is not null)
            Layout.RebuildNow(_layoutContainer);
        _step2Bubble.SetActive(false);
        _step3Bubble.SetActive(false);
    }

    protected override void OnStart()
    {
        _exitButton.Clicked += OnExitButtonClick;
        _closeButton.Clicked += OnCloseButtonClick;
    }

    protected override void OnDestroy()
    {
        if (_match3Scene is null)
            return;
        _match3Scene.OnAllTargetsIsReached -= Close;
        _match3Module.OnMovesOver -= OnMovesOver;
    }

    private static void Hide(SceneObject stage, ITweenSequenceData? tween)
    {
        if (tween is null)
            stage.SetActive(false);
        else
            tween.CreateTweenSequence(stage.Transform).OnComplete(() => stage.SetActive(false)).Play(0);
    }

    private static void Show(SceneObject bubble, ITweenSequenceData? tween)
    {
        bubble.SetActive(true);
        tween?.CreateTweenSequence(bubble.Transform).Play(0);
    }

    private void OnExitButtonClick()
    {
        if (IsVisible && !TryWarn())
            ExitLevel();
    }

    private void OnCloseButtonClick()
    {
        if (!IsVisible)
            return;
        _match3Scene.Pause(false);
        Close();
    }

    private void OnMovesOver(ILevelSession session, IMovePurchaseData offer) => Close();

    private void Close() => _promise?.TrySetResult();

    private bool TryWarn()
    {
        if (!_wasStep2Showed)
        {
            _wasStep2Showed = true;
            if (_progressLostAggregator.UpdateAndGetProgressLostDates(ProgressLostStep.Step2).Count > 0)
            {
                Hide(_firstStage, _firstStageHideTween);
                Show(_step2Bubble, _step2ShowTween);
                return true;
            }
        }
        if (_wasStep3Showed)
            return false;
        _wasStep3Showed = true;
        if (_progressLostAggregator.UpdateAndGetProgressLostDates(ProgressLostStep.Step3).Count == 0)
            return false;
        if (_step2Bubble.IsActive)
            Hide(_step2Bubble, _step2HideTween);
        else if (_firstStage.IsActive)
            Hide(_firstStage, _firstStageHideTween);
        Show(_step3Bubble, _step3ShowTween);
        return true;
    }

    private void ExitLevel()
    {
        _match3Scene.Pause(false);
        _match3Scene.InvokeExitLevel();
        Close();
        _match3Scene.FailLevel(isFailByNoMoreMoves: false);
    }
}
