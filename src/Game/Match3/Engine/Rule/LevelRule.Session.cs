using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>
/// The session as steps over frames. Each mode has its own, which may yield another mode to go on with. Everything else, such as
/// swaps and boosters, only sets <see cref="Mode"/>, and the steps of the waiting mode notice it.
/// </summary>
public abstract partial class LevelRule
{
    private const float QuietSeconds = 0.1f;
    private const float SecondsAfterShuffle = 0.1f;

    /// <summary>When the present matching began.</summary>
    private int _startMatchingDate;

    /// <summary>A swap succeeded, so the field has to settle once more.</summary>
    private bool _forceRecheck;

    /// <summary>Nothing matches what looks like a match, so nobody waits for it until something else does.</summary>
    private bool _hasOnlyDeadSolutions;

    private bool _isGameEnded;

    /// <summary>For those who wait for a quiet field frame by frame: matches what nothing else would.</summary>
    public bool IsFieldSettling(
        Func<IExploder, bool>? exploderCondition = null, Func<ILiveContent, bool>? gravityLockersCondition = null,
        Func<Slot, bool>? slotsCondition = null, Func<BaseSlotContent, bool>? destroyingContentCondition = null)
    {
        if (IsAnythingMoving(exploderCondition, gravityLockersCondition, slotsCondition, destroyingContentCondition))
            return true;
        if (!HasSolution())
            return false;
        MatchLeftovers();
        return true;
    }

    private IEnumerator ShowField()
    {
        while (!_match3Field.IsFieldGenerated || GameCamera.main.OrNone() is { IsUpdaing: true })
            yield return null;
        _match3Field.ShowField();
        if (GameCamera.main.OrNone() is { } camera)
            yield return StartRoutine(camera.MoveToField());
        RemoveInputLocker(this);
        Match3SceneSubmodule.InvokeLevelCreate();
    }

    private IEnumerator PlaySession()
    {
        var session = Session;
        if (_reactiveMode.Value != PlayingMode.YouLose)
            yield return PrepareSession(session);
        yield return RunFieldLogic();
        session.isPlaying = false;
        _match3Field.RemoveField();
        _isGameEnded = true;
    }

    private IEnumerator PrepareSession(SessionInfo session)
    {
        while (!_match3Field.IsFieldGenerated)
            yield return null;
        if (Match3Module.LevelFieldShowDelay > 0)
            yield return new WaitSeconds(Match3Module.LevelFieldShowDelay);
        while (GameCamera.main.OrNone() is { IsUpdaing: true })
            yield return null;
        session.isPlaying = true;
        _slots.InitializeAttachedContent();
        Match3Module.InvokeSessionStart();
    }

    private IEnumerator RunFieldLogic()
    {
        var modesOfFrame = new HashSet<PlayingMode>();
        var frame = GameTime.Frame;
        var steps = RunMode(_reactiveMode.Value).GetEnumerator();
        while (steps.MoveNext())
        {
            if (steps.Current is not PlayingMode next)
            {
                yield return steps.Current;
                continue;
            }
            if (_isGameEnded)
                continue;
            SetMode(next);
            if (next == PlayingMode.YouLose)
                yield break; // It has begun anew already.
            if (frame != GameTime.Frame)
                modesOfFrame.Clear();
            frame = GameTime.Frame;
            // Modes that send the level round in a circle must not do so within one frame.
            if (!modesOfFrame.Add(next))
                yield return null;
            steps = RunMode(next).GetEnumerator();
        }
    }

    private IEnumerable<object?> RunMode(PlayingMode mode) => BeginMode(mode).Concat(Recheck(mode)).Concat(mode switch
    {
        PlayingMode.Wait => WaitForMove(),
        PlayingMode.Matching => WaitForQuietField(),
        _ => [],
    });

    private IEnumerable<object?> BeginMode(PlayingMode mode) => mode switch
    {
        PlayingMode.Wait => BeginWaiting(),
        PlayingMode.Matching => BeginMatching(),
        PlayingMode.TargetChecking => CheckTargets(),
        PlayingMode.Shuffle => EnsureMove(),
        PlayingMode.ResourceChecking => CheckMoves(),
        PlayingMode.Bonus => RunBonus(),
        PlayingMode.ExtraMoves => OfferExtraMoves(),
        PlayingMode.YouWin => EndSession(isWon: true),
        PlayingMode.YouLose => EndSession(isWon: false),
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };

    private IEnumerable<object?> Recheck(PlayingMode mode)
    {
        var isRecheckForced = _forceRecheck && mode is not (PlayingMode.YouWin or PlayingMode.YouLose);
        _forceRecheck = false;
        if (isRecheckForced)
            yield return PlayingMode.Matching;
        if (mode == PlayingMode.Matching)
            yield return null;
        if (mode != PlayingMode.Wait)
            yield break;
        MatchDate++;
        _hintController.ShowMoveHint();
    }

    private IEnumerable<object?> BeginWaiting()
    {
        if (IsAnyActivityOnField())
            yield return PlayingMode.Matching;
        if (Match3SceneSubmodule.IsLevelCompleteEnabled && Session.IsCompleteTarget())
            yield return PlayingMode.TargetChecking;
        Match3SceneSubmodule.InvokeFieldBecameIdle();
    }

    private IEnumerable<object?> WaitForMove()
    {
        while (_reactiveMode.Value == PlayingMode.Wait)
        {
            if (Session.OutOfLimit())
                yield return PlayingMode.TargetChecking;
            yield return null;
        }
        yield return _reactiveMode.Value;
    }

    private IEnumerable<object?> BeginMatching()
    {
        if (Session.IsCompleteTarget())
            yield return PlayingMode.TargetChecking;
        _startMatchingDate = MatchDate;
        yield return null;
    }

    private IEnumerable<object?> WaitForQuietField()
    {
        while (_generatorSystem.IsAnyGeneratorCanGenerate)
            yield return null;
        var isBlocked = false;
        for (var quiet = 0f; quiet <= QuietSeconds;)
        {
            var isGravityHeld = IsGravityLock();
            isBlocked |= isGravityHeld;
            quiet = isGravityHeld || IsAnythingExploding() ? 0 : quiet + TimeAssistant.DeltaTime;
            yield return null;
        }
        var isAtRest = !isBlocked
            && _startMatchingDate == MatchDate
            && !_fallingTargetSlotProvider.IsAnyChipAbleToFallByGravity()
            && !_generatorSystem.IsAnyGeneratorCanGenerate;
        if (isAtRest && !HasSolution())
            yield return PlayingMode.Shuffle;
        // A swap on its way back matches its chips itself, and a match of the last frame still lies there.
        if (isAtRest && !IsAnythingMoving())
            MatchLeftovers();
        yield return PlayingMode.Matching;
    }

    /// <summary>Chips match as they land; what came together in another way would wait for ever.</summary>
    private void MatchLeftovers()
    {
        _hasOnlyDeadSolutions = true;
        foreach (var slot in _slots.All.ToArray())
        {
            ScanAndMatchColorChipsSolutions(slot);
            ResolveIngredient(slot);
        }
        if (_hasOnlyDeadSolutions)
            Log.Error("#LevelRule# Chips lie as in a match, but something keeps them from it, so the level goes on without");
    }

    private IEnumerable<object?> CheckTargets()
    {
        if (!Session.IsCompleteTarget())
            yield return PlayingMode.ResourceChecking;
        if (!Match3SceneSubmodule.IsLevelCompleteEnabled)
            yield return PlayingMode.Wait;
        if (!TargetIsReached)
        {
            TargetIsReached = true;
            Match3SceneSubmodule.InvokeAllTargetsIsReached();
            _timeScaleController.CurrentTimeScale = _m3Settings.LevelCompleteTimeScale;
            while (!IsLevelCompletePopupHided)
                yield return null;
        }
        yield return PlayingMode.Bonus;
    }

    private IEnumerable<object?> CheckMoves()
    {
        yield return !Session.OutOfLimit() ? PlayingMode.Wait
            : Session.IsCompleteTarget() ? PlayingMode.TargetChecking
            : PlayingMode.ExtraMoves;
    }

    private IEnumerable<object?> EnsureMove()
    {
        while (BaseChip.BusyList.Count > 0 || _slots.IsAnySlotSwapping())
            yield return null;
        if (Session.IsCompleteTarget())
            yield return PlayingMode.TargetChecking;
        yield return WaitFrameEnd.Instance;
        if (IsAnyActivityOnField())
            yield return PlayingMode.Matching;
        if (Session.Design.isReshuffleBlocked || Session.IsCompleteTarget() || _movesFinder.IsExistAnyMove())
            yield return PlayingMode.TargetChecking;

        AddInputLocker(this);
        if (Match3ResourcesProvider.NoAvailableSwapsPopup is { AssetId.Length: > 0 })
        {
            Match3SceneSubmodule.InvokeNeedShuffle();
            yield return new WaitSeconds(_m3Settings.ShuffleDelay);
        }
        if (TryShuffle())
        {
            Match3SceneSubmodule.InvokeShuffle();
        }
        else if (!Session.IsCompleteTarget())
        {
            RemoveInputLocker(this);
            Match3Module.WasLastLevelFailedByDesignError = true;
            Log.Error("#LevelRule# Shuffle failed! Set game lose");
            yield return PlayingMode.YouLose;
        }
        while (_slots.IsAnySlotMatchCondition(slot => slot.Chip is { IsShuffled: true }))
            yield return null;
        RemoveInputLocker(this);
        yield return new WaitForSecondsStable(SecondsAfterShuffle);
        // Passages may have moved chips since, and with them the move.
        yield return PlayingMode.Matching;
    }

    /// <summary>The looser the later.</summary>
    private bool TryShuffle() =>
        _shuffler.Shuffle(isOnlyColorChipsShuffle: true, isMoveOnlyUnderColorChipsGenerators: true)
        || _shuffler.Shuffle(isOnlyColorChipsShuffle: false, isMoveOnlyUnderColorChipsGenerators: true)
        || _shuffler.Shuffle(isOnlyColorChipsShuffle: true, isMoveOnlyUnderColorChipsGenerators: false)
        || _shuffler.Shuffle(isOnlyColorChipsShuffle: false, isMoveOnlyUnderColorChipsGenerators: false);

    private IEnumerable<object?> RunBonus()
    {
        if (IsFieldSettling())
            yield return PlayingMode.Matching;
        while (Match3SceneSubmodule.IsChargeBonusCreating || !TargetIsReached)
            yield return null;
        if (!Session.Design.useBonus)
            yield return PlayingMode.YouWin;
        while (IsFinalBlastDetained)
            yield return null;
        if (Bonus.OrNone() is { } bonus)
        {
            if (!bonus.IsComplete())
            {
                yield return StartRoutine(bonus.Logic());
                yield return IsFinalBlastSkipped ? PlayingMode.YouWin : PlayingMode.Matching;
            }
            bonus.Kill();
        }
        yield return PlayingMode.YouWin;
    }

    private IEnumerable<object?> OfferExtraMoves()
    {
        if (Session.OutOfLimit())
        {
            yield return WaitFrameEnd.Instance;
            if (IsAnyActivityOnField())
                yield return PlayingMode.Matching;
            Match3Module.InvokeMovesOver();
            SessionExtraMoves?.Activate();
            while (SessionExtraMoves is { IsActivated: true })
                yield return null;
        }
        if (!Session.OutOfLimit())
            yield return PlayingMode.Wait;
        while (IsFieldSettling())
            yield return null;
        yield return Session.IsCompleteTarget() ? PlayingMode.TargetChecking : PlayingMode.YouLose;
    }

    private IEnumerable<object?> EndSession(bool isWon)
    {
        if (isWon)
            _timeScaleController.SetDefaultTimeScale();
        Match3Module.InvokeSessionEnd();
        if (_m3Settings.DelayBetweenWinAndEnd > 0)
            yield return new WaitSeconds(_m3Settings.DelayBetweenWinAndEnd);
        if (isWon)
        {
            Match3Module.InvokeSessionWin();
            Preferences.Set(FirstPassKey, 1);
        }
        else
        {
            Match3Module.InvokeSessionFail();
        }
    }
}
