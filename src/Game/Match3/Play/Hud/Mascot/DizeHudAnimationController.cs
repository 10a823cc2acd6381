/*
 * Runs the figure's moods as cancellable async sequences on top of a skeletal driver. Initialize
 * has to come first, since it creates the driver and the queue that IsReady asks for. Idle and
 * worry each run two tasks under one token: timers put small clips into the queue, and the
 * playback takes them out between rounds of the base loop. A change of mood cancels the tasks of
 * the one before and empties the queue. Winning starts a celebration that waits for both the final
 * blast and the resting field before its closing clip.
 */
using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

public enum DizeHudState
{
    None = 0,
    Idle = 1,
    Worry = 2,
    Sad = 3,
    Happy = 4,
}

/// <summary>
/// The mood of the figure that watches the level with the player. In each it goes on in one loop, into which small moves slip between two
/// rounds, so that nothing is cut short.
/// </summary>
public sealed class DizeHudAnimationController : Component
{
    [Authored] private SkeletonGraphic? _skeletonView = null;
    [Authored] private DizeHudAnimationConfig _config = null!;

    private DizeHudSkeletalDriver? _skeletalDriver;
    private DizeHudAmbientQueue? _ambientQueue;
    private CancellationTokenSource? _ambientCts;
    private CancellationTokenSource? _happyCts;
    /// <summary>
    /// Settled at the win, because the later calls about the final blast bring no number of moves.
    /// </summary>
    private bool _wasLowMovesAtWin;
    /// <summary>
    /// Lets one celebration start per Initialize, whichever of the win, the skip or the end of the
    /// blast asks first.
    /// </summary>
    private bool _happySequenceStarted;
    private bool _finalBlastSkipped;
    private bool _finalBlastCompleteReceived;
    private bool _fieldIdleReceived;
    /// <summary>
    /// Set when the figure is hidden while worrying. The next Initialize uses it up.
    /// </summary>
    private bool _resumeAfterHudHidden;
    /// <summary>
    /// Seconds since the player's last move or the last look around. It grows only while the idle
    /// timers run.
    /// </summary>
    private float _inactivityTimer;

    /// <summary>Which clip opens the celebration.</summary>
    private enum HappyEntryKind
    {
        IdleToHappy = 0,
        IdleToHappyShort = 1,
        HappyIn = 2,
        WorryToHappyShort = 3,
    }

    public DizeHudState CurrentState { get; private set; }

    public bool IsReady => _skeletalDriver is not null && _ambientQueue is not null;

    /// <summary>A level begins, or the figure is seen again in the middle of one.</summary>
    public void Initialize(int movesLeft)
    {
        if (_skeletonView is null)
            return;
        TeardownRunningTasks();
        // The driver is kept from one level to the next, while the queue is made anew with the
        // configured size.
        _skeletalDriver ??= new DizeHudSkeletalDriver(_skeletonView.Skeleton, _config);
        _ambientQueue = new DizeHudAmbientQueue(_config.AmbientQueueMaxSize);
        _inactivityTimer = 0;
        _wasLowMovesAtWin = _happySequenceStarted = _finalBlastSkipped = _finalBlastCompleteReceived = _fieldIdleReceived = false;
        if (!_resumeAfterHudHidden)
        {
            ApplyMovesLeft(movesLeft, force: true);
            return;
        }
        // The state is None here, so both ways are open. With a threshold of 5, coming back with 3
        // moves goes straight into the worried loop, and with 8 the clip from worry to idle leads
        // over to calm.
        _resumeAfterHudHidden = false;
        (IsLow(movesLeft) ? TransitionToWorryAsync(playEntryTransition: false) : TransitionToIdleAsync()).Forget();
    }

    /// <summary>Once a level is won or lost its moves count no more.</summary>
    public void NotifyMovesLeft(int movesLeft)
    {
        if (IsReady && CurrentState is not (DizeHudState.Sad or DizeHudState.Happy))
            ApplyMovesLeft(movesLeft, force: false);
    }

    /// <summary>Nobody looks around while the player is busy.</summary>
    public void NotifyPlayerActed()
    {
        if (CurrentState == DizeHudState.Idle)
            _inactivityTimer = 0;
    }

    public async ValueTask NotifyLevelWon(int movesLeftAtWin)
    {
        if (CurrentState == DizeHudState.Sad || !IsReady)
            return;
        // Signals from before the win must not count for this celebration.
        _finalBlastSkipped = _finalBlastCompleteReceived = _fieldIdleReceived = false;
        _wasLowMovesAtWin = IsLow(movesLeftAtWin);
        if (_wasLowMovesAtWin && _config.WorryToIdle.Length > 0)
        {
            // The worried loop must not come back in between.
            TeardownRunningTasks();
            // The state is still Worry during this wait, and a skip or the end of the blast may
            // start the celebration meanwhile. The call below then does nothing.
            await _skeletalDriver!.PlayOnceAsync(_config.WorryToIdle, DestroyToken);
        }
        await StartHappySequenceAsync(HappyEntryKind.IdleToHappy);
    }

    public void NotifyFinalBlastSkipped()
    {
        if (_happySequenceStarted)
            return;
        // Keeps a later end of the blast from asking for its own opening clip.
        _finalBlastSkipped = true;
        StartHappySequenceAsync(_wasLowMovesAtWin ? ResolveLowMovesSkipEntry() : HappyEntryKind.IdleToHappyShort).Forget();
    }

    public void NotifyFinalBlastComplete()
    {
        // Noted even when the celebration already runs, because that waits for it before the
        // closing clip. The call starts one itself only after a win with few moves, when the clip
        // out of worry may still be playing.
        _finalBlastCompleteReceived = true;
        if (!_happySequenceStarted && !_finalBlastSkipped && _wasLowMovesAtWin)
            StartHappySequenceAsync(HappyEntryKind.HappyIn).Forget();
    }

    /// <summary>
    /// Rest before the celebration has begun doesn't count. Once noted it stays, even if the call
    /// comes again.
    /// </summary>
    public void NotifyFieldIdle() => _fieldIdleReceived |= _happySequenceStarted;

    /// <summary>The level is lost, and the player didn't want more moves.</summary>
    public void NotifyLevelFailedRefusedPurchase()
    {
        if (CurrentState != DizeHudState.Sad)
            EnterSadAsync().Forget();
    }

    /// <summary>She goes on worrying when she is seen again.</summary>
    public void OnHudHidden()
    {
        // Adds to the flag instead of setting it, since a second hiding finds the state None and
        // would else forget the worry.
        _resumeAfterHudHidden |= CurrentState == DizeHudState.Worry;
        TeardownRunningTasks();
        CurrentState = DizeHudState.None;
    }

    public void Shutdown()
    {
        TeardownRunningTasks();
        CurrentState = DizeHudState.None;
        // Unlike hiding, this forgets the worry, so the next Initialize starts afresh.
        _resumeAfterHudHidden = false;
    }

    protected override void OnWake() => _skeletonView ??= GetComponent<SkeletonGraphic>();

    protected override void OnDestroy() => Shutdown();

    private bool IsLow(int movesLeft) => movesLeft <= _config.WorryMovesThreshold;

    /// <summary>
    /// Stops both kinds of sequence and drops the waiting clips, so that none of them slips into
    /// the next mood. The sources become null, so a second call finds nothing left to cancel.
    /// </summary>
    private void TeardownRunningTasks()
    {
        _ambientCts?.Cancel();
        _happyCts?.Cancel();
        (_ambientCts, _happyCts) = (null, null);
        _ambientQueue?.Clear();
    }

    /// <param name="force">Whether a mood that else holds until the end of the level is left.</param>
    private void ApplyMovesLeft(int movesLeft, bool force)
    {
        if (IsLow(movesLeft))
        {
            if (CurrentState is DizeHudState.None or DizeHudState.Idle)
                TransitionToWorryAsync(playEntryTransition: true).Forget();
        }
        else if (CurrentState == DizeHudState.Worry)
        {
            TransitionToIdleAsync().Forget();
        }
        else if (CurrentState == DizeHudState.None || force && CurrentState != DizeHudState.Idle)
        {
            // Reached from None, or with force from the happy or the sad mood. For example, a new
            // level with 20 moves and a threshold of 5 leads from Happy to Idle.
            EnterIdleAsync().Forget();
        }
    }

    private ValueTask EnterIdleAsync()
    {
        if (!IsReady)
            return default;
        var cancellation = Enter(DizeHudState.Idle);
        _inactivityTimer = 0;
        return RunIdleAmbientAsync(cancellation);
    }

    private async ValueTask TransitionToIdleAsync()
    {
        if (!IsReady || CurrentState == DizeHudState.Idle)
            return;
        var cancellation = Enter(DizeHudState.Idle);
        if (_config.WorryToIdle.Length > 0)
            await _skeletalDriver!.PlayOnceAsync(_config.WorryToIdle, cancellation);
        // Clears what an earlier idle time left behind, else she might look around as soon as she
        // is calm.
        _inactivityTimer = 0;
        await RunIdleAmbientAsync(cancellation);
    }

    private async ValueTask TransitionToWorryAsync(bool playEntryTransition)
    {
        if (!IsReady || CurrentState == DizeHudState.Worry && !playEntryTransition)
            return;
        var cancellation = Enter(DizeHudState.Worry);
        if (playEntryTransition)
            await _skeletalDriver!.PlayOnceAsync(_config.IdleToWorry, cancellation);
        await RunWorryAmbientAsync(cancellation);
    }

    private async ValueTask EnterSadAsync()
    {
        TeardownRunningTasks();
        CurrentState = DizeHudState.Sad;
        // Bound to the life of the component and not to a mood's source, so TeardownRunningTasks
        // doesn't cancel it.
        if (IsReady)
            await _skeletalDriver!.PlayOnceAsync(_config.Sad, DestroyToken);
    }

    private async ValueTask StartHappySequenceAsync(HappyEntryKind entryKind)
    {
        if (_happySequenceStarted || !IsReady || CurrentState == DizeHudState.Sad)
            return;
        // Set before the first await, so that a second request during the opening clip is turned
        // away above.
        _happySequenceStarted = true;
        TeardownRunningTasks();
        CurrentState = DizeHudState.Happy;
        _happyCts = new CancellationTokenSource();
        var cancellation = _happyCts.Token;
        await _skeletalDriver!.PlayOnceThenLoopAsync(GetHappyEntryAnimationName(entryKind), _config.HappyLoop, cancellation);
        // The happy loop goes on until both signals have come, in either order.
        await Wait.Until(() => _finalBlastCompleteReceived && _fieldIdleReceived, cancellation);
        await _skeletalDriver.PlayOnceAsync(_config.HappyOut, cancellation);
    }

    /// <summary>
    /// Falls back to the short clip from idle when the driver doesn't have the one from worry.
    /// </summary>
    private HappyEntryKind ResolveLowMovesSkipEntry() =>
        _skeletalDriver?.Has(_config.WorryToHappyShort) == true ? HappyEntryKind.WorryToHappyShort : HappyEntryKind.IdleToHappyShort;

    private string GetHappyEntryAnimationName(HappyEntryKind entryKind) => entryKind switch
    {
        HappyEntryKind.IdleToHappy => _config.IdleToHappy,
        HappyEntryKind.IdleToHappyShort => _config.IdleToHappyShort,
        HappyEntryKind.WorryToHappyShort => _config.WorryToHappyShort,
        _ => _config.HappyIn,
    };

    /// <summary>What belonged to the mood before ends here.</summary>
    private CancellationToken Enter(DizeHudState state)
    {
        // Has to come before the new source is made, else it would cancel the mood that is just
        // beginning.
        TeardownRunningTasks();
        CurrentState = state;
        _ambientCts = new CancellationTokenSource();
        return _ambientCts.Token;
    }

    private ValueTask RunIdleAmbientAsync(CancellationToken cancellation)
    {
        // Runs beside the playback under the same token, so both end together with the mood.
        RunIdleAmbientTimersAsync(cancellation).Forget();
        return RunAmbientPlaybackAsync(_config.IdleBreathLoop, cancellation);
    }

    private ValueTask RunWorryAmbientAsync(CancellationToken cancellation)
    {
        RunWorryAmbientTimersAsync(cancellation).Forget();
        return RunAmbientPlaybackAsync(_config.WorryShortLoop, cancellation);
    }

    private async ValueTask RunAmbientPlaybackAsync(string baseLoopAnimation, CancellationToken cancellation)
    {
        _skeletalDriver!.SetLoop(baseLoopAnimation);
        while (true)
        {
            // Clips are taken only at the end of a round, one at a time, and each leads back into
            // the base loop.
            await _skeletalDriver.WaitLoopCycleEndAsync(cancellation);
            if (_ambientQueue!.TryDequeue(out var clip))
                await _skeletalDriver.PlayOnceThenLoopAsync(clip.AnimationName, baseLoopAnimation, cancellation);
            else
                await Wait.NextUpdate(cancellation);
        }
    }

    /// <summary>Smiles and looks come by turns.</summary>
    private async ValueTask RunIdleAmbientTimersAsync(CancellationToken cancellation)
    {
        var (blink, smile) = (_config.BlinkInterval, GetSmileInterval());
        // Each bars its own repeat until the other has had its turn, while both clocks run on.
        // With the default config and an idle player the look comes at 4.5 seconds. If the smile
        // is due at 7, it frees the next look, which follows at 9, when the timer has reached 4.5
        // again.
        var (smiled, looked) = (false, false);
        while (true)
        {
            await Wait.NextUpdate(cancellation);
            blink -= GameTime.Delta;
            smile -= GameTime.Delta;
            _inactivityTimer += GameTime.Delta;
            if (blink <= 0)
            {
                blink = _config.BlinkInterval;
                EnqueueAmbient(_config.IdleBlink);
            }
            if (smile <= 0 && !smiled)
            {
                (smiled, looked) = (true, false);
                smile = GetSmileInterval();
                EnqueueAmbient(_config.IdleSmileLoop);
            }
            if (_inactivityTimer >= _config.InactivityLookDelay && !looked)
            {
                (smiled, looked) = (false, true);
                _inactivityTimer = 0;
                EnqueueAmbient(_config.IdleLookLoop);
            }
        }
    }

    private async ValueTask RunWorryAmbientTimersAsync(CancellationToken cancellation)
    {
        // The longer worried clip borrows the range of the smile, 6 to 8 seconds by default.
        var (blink, worry) = (_config.BlinkInterval, GetSmileInterval());
        while (true)
        {
            await Wait.NextUpdate(cancellation);
            blink -= GameTime.Delta;
            worry -= GameTime.Delta;
            if (blink <= 0)
            {
                blink = _config.BlinkInterval;
                EnqueueAmbient(_config.WorryBlink);
            }
            if (worry <= 0)
            {
                worry = GetSmileInterval();
                EnqueueAmbient(_config.WorryLoop);
            }
        }
    }

    private float GetSmileInterval() => Randomness.Looks.Range(_config.SmileIntervalMin, _config.SmileIntervalMax);

    /// <summary>
    /// The queue refuses an empty name, so a clip left blank in the config is simply passed over.
    /// Whether an older clip had to go is of no interest here.
    /// </summary>
    private void EnqueueAmbient(string name) => _ambientQueue!.TryEnqueue("", name, out _);
}
