/*
 * Creates the move hint and two goal effects anew for each field, and runs an endless cycle that
 * plays the registered hints of unfinished goals one goal at a time. Hints register themselves
 * under a goal; the cycle takes the goals in turn, starts a goal's hints in the order of their
 * Type and waits until all have called back. The rule's tutorial flag controls the cycle: each
 * value stops it, and false starts it again. Calls about the move hint are passed on to the
 * current Hint, if there is one.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Shows a possible move, and the goals one after the other, while the level waits for the player.</summary>
public sealed class HintController : IInitializable, IDisposable
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Content _content = null!;
    [Inject] private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    private readonly Dictionary<BaseLevelGoal, HashSet<IMatch3Hint>> _registredHints = [];
    private IDisposable? _tutorialActiveSubscription;
    private Routine? _startedPlayHintSubscription;
    private GoalHintSlotEffectPlayer? _fieldGlittingGoalHint;
    private FillGoalFieldHint? _fillGoalFieldHint;
    private Hint? _hint;
    /// <summary>
    /// Survives a stop, so a restarted cycle goes on with the next goal instead of the first.
    /// </summary>
    private int _currentGoalHintIndex;
    /// <summary>
    /// Ends the loops of the cycle. StopGoalHintEffect sets it, and PlayGoalHints clears it once it
    /// has something to play.
    /// </summary>
    private bool _isForceStopHints;

    public HintsConfig HintsConfig => _match3ResourcesProvider.HintsConfig;

    private LevelRule? Rule => _sessionInfoModule.CurrentSessionInfo?.rule.OrNone();

    public void Initialize()
    {
        _match3Scene.OnFieldCreated += OnFieldCreated;
        _match3Module.OnSessionEnd += StopGoalHintEffect;
    }

    public void Dispose()
    {
        _match3Scene.OnFieldCreated -= OnFieldCreated;
        _match3Module.OnSessionEnd -= StopGoalHintEffect;
        _tutorialActiveSubscription?.Dispose();
        // Has to run before the register is cleared, because it finds the hints to stop through
        // it.
        StopGoalHintEffect();
        _registredHints.Clear();
    }

    public void RegisterHint(IMatch3Hint hint, BaseLevelGoal goal)
    {
        if (!_registredHints.TryGetValue(goal, out var hints))
            _registredHints.Add(goal, hints = []);
        // The set refuses a hint that is already there, so a second registration is logged and
        // changes nothing.
        if (!hints.Add(hint))
            Log.Error($"Hint '{hint}' already registred to '{goal}' goal!");
    }

    public void ClearRegister(IMatch3Hint hint)
    {
        foreach (var (goal, hints) in _registredHints)
            if (hints.Remove(hint) && hints.Count == 0)
                _registredHints.Remove(goal);
    }

    public void ShowMoveHint()
    {
        if (_hint.Exists() && _hint.SceneObject.IsActive)
            _hint.Show();
    }

    public void HideMoveHint(bool saveLastMove) => _hint.OrNone()?.Hide(saveLastMove);

    public void SetMoveHintActive(bool isActive)
    {
        if (_hint.Exists())
            _hint.IsActive = isActive;
    }

    /// <summary>
    /// Also the way to clean up before a new cycle. Hints that are stopped need not call back, as
    /// the flag releases PlayHints from its wait.
    /// </summary>
    public void StopGoalHintEffect()
    {
        _startedPlayHintSubscription?.Stop();
        _startedPlayHintSubscription = null;
        _isForceStopHints = true;
        foreach (var hints in _registredHints.Values)
            foreach (var hint in hints)
                hint.StopAllHints();
    }

    private void OnFieldCreated(ILevelSession? session)
    {
        Renew(ref _fieldGlittingGoalHint, _match3ResourcesProvider.FieldGlittingGoalHintTemplate, "field glitting goal hint");
        Renew(ref _fillGoalFieldHint, _match3ResourcesProvider.FillGoalFieldHintTemplate, "fill goal field hint");
        Renew(ref _hint, _match3ResourcesProvider.HintTemplate, "move hint");
        _tutorialActiveSubscription?.Dispose();
        _tutorialActiveSubscription = Rule?.IsActiveTutorial.Subscribe(isActive =>
        {
            // Stopping first keeps two cycles from running side by side and sharing
            // _currentGoalHintIndex.
            StopGoalHintEffect();
            if (!isActive)
                _startedPlayHintSubscription = Routine.Start(PlayGoalHints());
        });
    }

    private void Renew<T>(ref T? effect, T? template, string name) where T : ILiveContent
    {
        // The old effect is killed even if there is no new template; the field is then null, and
        // the methods that use it have to allow for that.
        effect.OrNone()?.Kill();
        effect = null;
        if (template is null)
            Log.Error($"#HintController# There is no template of the {name}");
        else
            effect = _content.Emit(template);
    }

    /// <summary>Goal after goal, and again from the first.</summary>
    private IEnumerator PlayGoalHints()
    {
        var config = HintsConfig;
        // Looks once per frame, since hints may register after the cycle has started.
        while (_registredHints.Count == 0 || Rule is not { IsTargetHintActive: true })
            yield return null;
        _isForceStopHints = false;
        yield return new WaitSeconds(config.StartHintDelay);
        while (!_isForceStopHints)
        {
            // A goal that is reached meanwhile still gets its turn.
            var goals = _registredHints.Where(goal => !goal.Key.IsComplete()).Select(goal => (Goal: goal.Key, Hints: goal.Value)).ToArray();
            // Goals drop out when complete, so the index may lie past the end of the new, shorter
            // array.
            if (_currentGoalHintIndex >= goals.Length)
                _currentGoalHintIndex = 0;
            while (_currentGoalHintIndex < goals.Length && !_isForceStopHints)
            {
                // The index moves on before the hints play. If the cycle is stopped during goal 1
                // of goals 0 to 2, the next one begins with goal 2; after that the index is 3 and
                // goes back to 0.
                var (goal, hints) = goals[_currentGoalHintIndex++];
                yield return PlayHints(goal, [.. hints.OrderBy(hint => hint.Type)], config.HintDelayBetweenLayers);
                if (_isForceStopHints)
                    yield break;
                if (_currentGoalHintIndex < goals.Length)
                    yield return new WaitSeconds(config.HintDelayBetweenGoals);
            }
            yield return new WaitSeconds(config.HintDelayBetweenRepeats);
        }
    }

    /// <summary>
    /// Hints overlap: with a delay of 0.5, three of them start at 0, 0.5 and 1 second, and the
    /// routine then waits until played is 3. So each hint has to call back exactly once, even if it
    /// had nothing to show, or the cycle stays here until it is stopped.
    /// </summary>
    private IEnumerator PlayHints(BaseLevelGoal goal, IMatch3Hint[] hints, float delay)
    {
        var played = 0;
        foreach (var hint in hints)
        {
            hint.PlayHint(goal, () => played++);
            yield return new WaitSeconds(delay);
        }
        while (played < hints.Length && !_isForceStopHints)
            yield return null;
    }
}
