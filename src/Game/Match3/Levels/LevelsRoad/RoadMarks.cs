using Orvat.DeveVudodad.Quests;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Marks the way across the island: one mark for each level, so that the player sees how far it is.</summary>
public sealed class RoadMarks : FrameworkBehaviour<IGoal>
{
    [Inject] private IGoal _goal = null!;

    /// <summary>Points at even distances from the first level to the last, each with the size of a mark that stands there.</summary>
    [Authored] private List<Vector3> _way = [];

    [Authored] private SceneObject _passed = null!;
    [Authored] private SceneObject _next = null!;
    [Authored] private SceneObject _ahead = null!;

    protected override void OnStart()
    {
        for (var stage = 0; stage < _goal.NumberOfStages; stage++)
        {
            var template = stage < _goal.CurrentStage ? _passed : stage == _goal.CurrentStage ? _next : _ahead;
            var place = PlaceOf(stage / (float)Math.Max(1, _goal.NumberOfStages - 1));
            var mark = template.Create(SceneObject).Transform;
            mark.LocalPosition = place with { Z = 0 };
            mark.LocalScale = new Vector3(place.Z, place.Z, 1);
        }
    }

    private Vector3 PlaceOf(float share)
    {
        var at = share * (_way.Count - 1);
        var point = Math.Min((int)at, _way.Count - 2);
        return Vector3.Lerp(_way[point], _way[point + 1], at - point);
    }
}
