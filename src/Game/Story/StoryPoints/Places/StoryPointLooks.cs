using Engine.Animation;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

public sealed class StoryPointObjectActivity
{
    public SceneObject? Object { get; init; }

    public bool IsEnabled { get; init; } = true;
}

/// <summary>Switches things on and off with each state.</summary>
public sealed class DefaultStoryPointObjectsController : StoryPointObject
{
    [Authored] private Dictionary<int, List<StoryPointObjectActivity>> _states = [];

    protected override void ShowVisualState(int stateId)
    {
        if (_states.Count == 0)
            Log.Error("States not defined!");
        else if (!_states.TryGetValue(stateId, out var activities))
            Log.Error($"State '{stateId}' not defined!");
        else
            activities.ForEach(activity => activity.Object?.SetActive(activity.IsEnabled));
    }
}

/// <summary>A figure that is busy with something else in each state.</summary>
public sealed class StoryPointAnimatedObject : StoryPointObject
{
    private const float BlendSeconds = 0.15f;

    [Authored] private Dictionary<int, string> _animationNamesByObjectState = [];

    protected override void ShowVisualState(int stateId) => Show(stateId, BlendSeconds);

    protected override void ShowInitialVisualState(int stateId) => Show(stateId, 0);

    private void Show(int stateId, float transition)
    {
        if (_animationNamesByObjectState.TryGetValue(stateId, out var name))
            SceneObject.RequireComponent<Animator>().Play(name, transition);
    }
}

/// <summary>Comes into each state by a timeline, whose end is the state's look.</summary>
public sealed class StoryPointTimelineAnimatedObject : StoryPointObject
{
    [Authored] private Dictionary<int, TimelinePlayer> _states = [];

    public override bool TryGetStateTransitionWaitDuration(int stateId, out float seconds)
    {
        seconds = _states.TryGetValue(stateId, out var timeline) && !IsLooped(timeline) ? timeline.Duration : 0;
        return seconds > 0;
    }

    protected override void ShowVisualState(int stateId)
    {
        if (!_states.TryGetValue(stateId, out var timeline))
        {
            Log.Error($"Story Object {SceneObject.Name} has empty playable director id: {stateId}");
            return;
        }
        ShowOnly(timeline);
        timeline.Play();
    }

    protected override void ShowInitialVisualState(int stateId)
    {
        if (!_states.TryGetValue(stateId, out var timeline))
            return;
        ShowOnly(timeline);
        if (IsLooped(timeline))
            timeline.Play();
        else
            timeline.Evaluate(timeline.Duration);
    }

    private void ShowOnly(TimelinePlayer shown)
    {
        foreach (var timeline in _states.Values)
            timeline.SceneObject.SetActive(timeline == shown);
    }

    private static bool IsLooped(TimelinePlayer timeline) => timeline.IsLooped ?? timeline.Timeline?.IsLooped == true;
}
