/*
 * Passes the events of the match on to the figure's controller. Each new session first sets the
 * controller up with its moves, then feeds it every change of them, while winning, losing,
 * continuing and swapping come as events. OnStart subscribes and OnDestroy takes it all back.
 */
using Engine.Reactive;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells the figure in the HUD how the level goes.</summary>
public sealed class DizeHudM3Bridge : FrameworkBehaviour<Match3SceneSubmodule>
{
    /// <summary>
    /// Holds the subscription to one session's moves. Putting in another, or null, disposes the one
    /// before.
    /// </summary>
    private readonly SerialDisposable _moves = new();

    [Inject] private Match3SceneSubmodule _sceneSubmodule = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private DizeHudAnimationController _controller = null!;

    protected override void OnStart()
    {
        _match3Module.LevelSession.Subscribe(FollowSession).AddTo(this);
        _match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        _match3Module.OnSessionFail += OnSessionFail;
        _match3Module.OnSessionContinue += OnSessionContinue;
        _sceneSubmodule.OnSwapSuccess += OnSwapSuccess;
    }

    protected override void OnDestroy()
    {
        _moves.Dispose();
        if (!IsAwake || _match3Module is null)
            return;
        _match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        _match3Module.OnSessionFail -= OnSessionFail;
        _match3Module.OnSessionContinue -= OnSessionContinue;
        _sceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
    }

    private void FollowSession(ILevelSession? session)
    {
        // Comes before the null check, so that a session that is gone can't go on reporting its
        // moves.
        _moves.Disposable = null;
        if (session is null)
            return;
        // Initialize has to precede the subscription, because after a win or a loss the controller
        // ignores the number of moves.
        _controller.Initialize(session.Moves.CurrentValue);
        _moves.Disposable = session.Moves.Subscribe(_controller.NotifyMovesLeft);
    }

    private void OnAllTargetsIsReached(ILevelSession session) => _controller.NotifyLevelWon();

    private void OnSessionFail(ILevelSession session) => _controller.NotifyLevelFailed();

    /// <summary>
    /// The number of moves can't end the sad mood, so a continued session is set up anew. Its
    /// subscription to the moves still stands.
    /// </summary>
    private void OnSessionContinue(ILevelSession session) => _controller.Initialize(session.Moves.CurrentValue);

    private void OnSwapSuccess(Slot from, Slot to) => _controller.NotifyPlayerActed();
}
