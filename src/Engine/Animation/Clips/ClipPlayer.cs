namespace Engine.Animation;

/// <summary>Plays one clip at a time on its object. A name it does not know does nothing and is over at once.</summary>
public sealed class ClipPlayer : Component
{
    private readonly Dictionary<AnimationClip, ClipPose> _poses = [];

    [Authored]
    public Dictionary<string, AnimationClip> Clips { get; set; } = [];

    /// <summary>The clip that <see cref="Play()"/> means.</summary>
    [Authored]
    public string Default { get; set; } = "";

    [Authored]
    public bool PlaysOnEnable { get; set; }

    [Authored]
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game's time stands.</summary>
    [Authored]
    public bool IsUnscaled { get; set; }

    /// <summary>The name of the clip that plays or was last sampled.</summary>
    public string Current { get; private set; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds within the current clip.</summary>
    public float Time { get; private set; }

    public bool IsPlayingClip(string name) => IsPlaying && Current == name;

    public float LengthOf(string name) => Clips.TryGetValue(name, out var clip) ? clip.Duration : 0;

    public bool Play() => Play(Default);

    /// <summary>Plays a clip in place of the current one; false when there is none of that name.</summary>
    public bool Play(string name, float startAt = 0)
    {
        if (!Clips.TryGetValue(name, out var clip))
            return false;
        Current = name;
        IsPlaying = true;
        Time = startAt;
        Pose(clip);
        return true;
    }

    public void Stop() => IsPlaying = false;

    /// <summary>Shows a clip's pose at a time, without playing on.</summary>
    public void Sample(string name, float time)
    {
        if (!Clips.TryGetValue(name, out var clip))
            return;
        IsPlaying = false;
        Current = name;
        Time = time;
        Pose(clip);
    }

    /// <summary>Plays a clip and ends with it; at once when there is none of that name, and when another takes its place.</summary>
    public async ValueTask PlayAsync(string name, CancellationToken cancellation = default)
    {
        if (Play(name))
            await Wait.Until(() => !this.Exists() || !IsPlayingClip(name), cancellation);
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        var clip = Clips[Current];
        var length = clip.Duration;
        Time += (IsUnscaled ? GameTime.Unscaled : GameTime.Scaled).Delta * Speed;
        if (Time >= length)
        {
            IsPlaying = clip.IsLooped && length > 0;
            Time = IsPlaying ? Time % length : length;
        }
        Pose(clip);
    }

    private void Pose(AnimationClip clip)
    {
        if (!_poses.TryGetValue(clip, out var pose))
            _poses[clip] = pose = new ClipPose(clip, SceneObject);
        pose.Apply(Time);
    }
}
