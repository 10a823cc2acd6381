namespace Engine.Animation;

/// <summary>Plays a clip on an object.</summary>
public sealed class ClipEntry : TimelineEntry
{
    public AnimationClip? Clip { get; set; }

    /// <summary>How often the clip runs.</summary>
    public float Repeats { get; set; } = 1;

    public override float Duration => (Clip?.Duration ?? 0) * Repeats;

    public override TimelineAction Bind(SceneObject target) => new Playing(Clip!, target);

    private sealed class Playing(AnimationClip clip, SceneObject target) : TimelineAction
    {
        private readonly ClipPose _pose = new(clip, target);

        public override void Apply(float time)
        {
            var length = clip.Duration;
            _pose.Apply(time <= length || length <= 0 ? time : time % length);
        }
    }
}
