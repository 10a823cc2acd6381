using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Changes the look of something at a place of the story.</summary>
public sealed class SetStoryObjectStateActionTask : FrameworkActionTask<StoryPointsModule>
{
    [Inject] private StoryPointsModule _storyPointsModule = null!;

    private float _seconds;

    public StoryObjectData StoryObjectData { get; init; } = new();

    public int StateId { get; init; }

    /// <summary>Whether the next task waits until the change has been seen.</summary>
    public bool WaitActionFinish { get; init; }

    protected override void OnExecute()
    {
        // The change itself may take the object away.
        _seconds = WaitActionFinish ? FindDuration() : 0;
        _storyPointsModule.SetObjectStateId(StoryObjectData.StoryPointId, StoryObjectData.ObjectId, StateId);
        if (_seconds <= 0)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= _seconds)
            EndAction();
    }

    private float FindDuration()
    {
        foreach (var candidate in Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<StoryPointObject>()))
            if (candidate.StoryPointId == StoryObjectData.StoryPointId && candidate.StoryPointObjectId == StoryObjectData.ObjectId)
            {
                if (candidate.TryGetStateTransitionWaitDuration(StateId, out var seconds))
                    return seconds;
                Log.Warning($"SetStoryObjectState: waitActionFinish is set but no finite wait duration for state {StateId} on '{StoryObjectData.VisibleId}'.");
                return 0;
            }
        Log.Warning(
            $"SetStoryObjectState: waitActionFinish is set but StoryPointObject not found in loaded scenes (storyPointId={StoryObjectData.StoryPointId}, objectId={StoryObjectData.ObjectId}).");
        return 0;
    }
}
