using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells the figure in the HUD how the level goes.</summary>
public sealed class DizeHudM3Bridge : FrameworkBehaviour<Match3SceneSubmodule>
{
    private readonly SerialDisposable _disposables = new();

    [Inject] private Match3SceneSubmodule _sceneSubmodule = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private DizeHudAnimationController _controller = null!;

    protected override void OnEnable()
    {
        _match3Module.OnSessionStart += OnSessionStart;
        _match3Module.OnSessionDestroy += OnSessionDestroy;
        _match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        _match3Module.OnSessionFail += OnSessionFail;
        _sceneSubmodule.OnExitLevel += Forget;
        _sceneSubmodule.OnFinalBlastSkip += _controller.NotifyFinalBlastSkipped;
        _sceneSubmodule.OnFinalBlastComplete += OnFinalBlastComplete;
        _sceneSubmodule.OnFieldBecameIdle += OnFieldBecameIdle;
        _sceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        _sceneSubmodule.OnBoosterUsed += OnBoosterUsed;
        FollowSession();
    }

    protected override void OnDisable()
    {
        _match3Module.OnSessionStart -= OnSessionStart;
        _match3Module.OnSessionDestroy -= OnSessionDestroy;
        _match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        _match3Module.OnSessionFail -= OnSessionFail;
        _sceneSubmodule.OnExitLevel -= Forget;
        _sceneSubmodule.OnFinalBlastSkip -= _controller.NotifyFinalBlastSkipped;
        _sceneSubmodule.OnFinalBlastComplete -= OnFinalBlastComplete;
        _sceneSubmodule.OnFieldBecameIdle -= OnFieldBecameIdle;
        _sceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        _sceneSubmodule.OnBoosterUsed -= OnBoosterUsed;
        _disposables.Disposable = null;
        _controller.OnHudHidden();
    }

    private void FollowSession()
    {
        if (_match3Module.LevelSession.Value is not { } session)
            return;
        _controller.Initialize(session.Moves.CurrentValue);
        _disposables.Disposable = session.Moves.Subscribe(_controller.NotifyMovesLeft);
    }

    private void Forget()
    {
        _disposables.Disposable = null;
        _controller.Shutdown();
    }

    private void OnSessionStart(ILevelSession session) => FollowSession();

    private void OnSessionDestroy(ILevelSession session) => Forget();

    private void OnAllTargetsIsReached(ILevelSession session) => _controller.NotifyLevelWon(session.Moves.CurrentValue).Forget();

    /// <summary>Only who was beaten by the level is comforted.</summary>
    private void OnSessionFail(ILevelSession session)
    {
        if (!_match3Module.IsPlayerSurrenderInLastLevelSession && !_match3Module.WasLastLevelFailedByDesignError && !_match3Module.WasLastLevelFailedByUnknownError)
            _controller.NotifyLevelFailedRefusedPurchase();
    }

    /// <summary>The blast is complete only when nothing moves any more, and no idle field is told after it.</summary>
    private void OnFinalBlastComplete(ILevelSession? session)
    {
        _controller.NotifyFinalBlastComplete();
        _controller.NotifyFieldIdle();
    }

    private void OnFieldBecameIdle(ILevelSession? session) => _controller.NotifyFieldIdle();

    private void OnSwapSuccess(Slot from, Slot to) => _controller.NotifyPlayerActed();

    private void OnBoosterUsed(int boosterId, Int2 position) => _controller.NotifyPlayerActed();
}
