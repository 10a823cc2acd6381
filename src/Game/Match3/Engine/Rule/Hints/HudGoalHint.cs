/*
 * Plays the hint animation of a goal's unfinished counters one after the other, followed by a
 * sound. It registers itself with HintController on start and leaves the register when its scene
 * object is destroyed; in between the controller calls PlayHint and waits for the callback. The
 * counters are fetched when a session starts, so until then there is nothing to animate.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets the counters of a goal move, to remind the player of it.</summary>
public sealed class HudGoalHint : ILiveContent, IMatch3Hint
{
    [Inject] private HintController _hintController = null!;
    [Authored] private BaseLevelGoal _goal = null!;
    [Authored] private ISoundData? _hintSound = null;
    [Authored] private float _hintSoundDelay = 0;
    private List<TargetCounter> _targetCounters = [];
    private Routine? _hintRoutine;

    /// <summary>Kept between hints, so that one that was stopped goes on with the next counter.</summary>
    private int _currentTargetCounterIndex;

    public HintType Type => HintType.TargetCounter;

    public void PlayHint(BaseLevelGoal goal, Action? onPlayedCallback)
    {
        // An earlier run is stopped first, as two routines would both move
        // _currentTargetCounterIndex.
        StopAllHints();
        _hintRoutine = StartRoutine(PlayHintEffectRoutine(onPlayedCallback));
    }

    /// <summary>
    /// A stopped run does not call back, and a sound that is already on its way still plays,
    /// because it has a routine of its own.
    /// </summary>
    public void StopAllHints() => _hintRoutine?.Stop();

    protected override void OnStart()
    {
        Match3Module.OnSessionStart += OnLevelStart;
        _hintController.RegisterHint(this, _goal);
    }

    protected override void OnSceneObjectDestroyed()
    {
        _hintController.ClearRegister(this);
        base.OnSceneObjectDestroyed();
        Match3Module.OnSessionStart -= OnLevelStart;
    }

    private void OnLevelStart(ILevelSession session)
    {
        if (SessionInfoModule.CurrentSessionInfo?.rule is null)
            return;
        _targetCounters = _goal.GetCurrentCounters();
        if (_targetCounters.Count == 0)
            Log.Warning("#HudCounterGoalHint# Can't initialize hint because goal has no Target Counters");
    }

    private IEnumerator PlayHintEffectRoutine(Action? onComplete)
    {
        if (SessionInfoModule.CurrentSessionInfo?.rule is { IsTargetHintActive: true })
        {
            var counters = _targetCounters.FindAll(counter => counter.Exists() && !counter.IsCompleted);
            // If a run over three counters is stopped after the second, the index is 2 and the
            // next run plays just the third. The run after that finds 3 and begins again at 0.
            if (_currentTargetCounterIndex >= counters.Count)
                _currentTargetCounterIndex = 0;
            while (_currentTargetCounterIndex < counters.Count)
            {
                counters[_currentTargetCounterIndex++].PlayHintAnimation();
                // No pause after the last counter, so the callback is not held up.
                if (_currentTargetCounterIndex < counters.Count)
                    yield return new WaitSeconds(_hintController.HintsConfig.HintDelayBetweenGoals);
            }
            StartRoutine(PlaySound());
        }
        // Called even when target hints are switched off, because HintController counts the
        // callbacks before it goes on.
        onComplete?.Invoke();
    }

    private IEnumerator PlaySound()
    {
        if (_hintSoundDelay > 0)
            yield return new WaitSeconds(_hintSoundDelay);
        SoundModule.PlaySound(_hintSound);
    }
}
