using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Gathers the counters of the level's goals. Many of them are made smaller.</summary>
public sealed class UskoTargetPanel : FrameworkBehaviour<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3 = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private int _counterNumberScaled = 1;
    [Authored] private float _scaleParameter = 1;

    protected override void OnWake()
    {
        base.OnWake();
        if (_sessionInfoModule.CurrentSessionInfo is not { } session)
            return;
        var scale = _sessionInfoModule.GetCurrentSessionCountTargetCounters() < _counterNumberScaled ? 1 : _scaleParameter;
        var countersByGoal = new List<(BaseLevelGoal Goal, List<TargetCounter> Counters)>();
        foreach (var goal in session.GetGoals)
            countersByGoal.Add((goal, goal.GetCurrentCounters()));

        _match3.GoalCountersTransforms.Clear();
        foreach (var counter in countersByGoal.SelectMany(entry => entry.Counters))
        {
            Place(counter, scale);
            _match3.GoalCountersTransforms.Add(counter.Transform);
        }
        foreach (var (goal, counters) in countersByGoal)
        {
            foreach (var counter in counters)
            {
                goal.SubscribeToUpdate(counter);
                counter.Show();
            }
            goal.ForceUpdateCounters();
        }
    }

    private void Place(TargetCounter counter, float scale)
    {
        counter.SceneObject.SetParent(SceneObject, ParentMode.KeepLocal);
        counter.Transform.LocalPosition = Vector3.Zero;
        counter.Transform.LocalScale = new Vector3(scale);
        counter.Transform.LocalRotation = Vector3.Zero;
        if (counter.GetComponent<LayoutElement>() is not { } layout)
            return;
        layout.PreferredWidth *= scale;
        layout.PreferredHeight *= scale;
    }
}
