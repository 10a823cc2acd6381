namespace Engine.Animation;

/// <summary>One play of an animation on a track of a figure.</summary>
public sealed class TrackEntry
{
    internal TrackEntry(SkeletalAnimation animation, int track, bool isLooped)
    {
        Animation = animation;
        Track = track;
        IsLooped = isLooped;
    }

    /// <summary>Raised at the end of every loop, and at the end of a play that does not loop.</summary>
    public event Action<TrackEntry>? Completed;

    public SkeletalAnimation Animation { get; }

    public int Track { get; }

    public bool IsLooped { get; set; }

    /// <summary>0 holds the first pose.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since the play began, over all loops.</summary>
    public float Time { get; internal set; }

    public float Length => Animation.Length;

    public bool IsOver => !IsLooped && Time >= Length;

    /// <summary>Seconds over which the figure goes from the pose before into this animation; 0 cuts.</summary>
    public float MixDuration { get; set; }

    internal float PoseTime => IsLooped && Length > 0 ? Time % Length : Math.Min(Time, Length);

    internal TrackEntry? MixedFrom { get; set; }

    internal float MixTime { get; set; }

    internal float MixShare => MixedFrom is null || MixDuration <= 0 ? 1 : Math.Min(1, MixTime / MixDuration);

    /// <summary>Whether a moment of the animation lies between a time and the present one.</summary>
    internal bool HasPassed(float moment, float start) => IsLooped && Length > 0
        ? MathF.Floor((Time - moment) / Length) > MathF.Floor((start - moment) / Length)
        : start < moment && Time >= moment;

    internal void RaiseCompleted() => Completed?.Invoke(this);
}
