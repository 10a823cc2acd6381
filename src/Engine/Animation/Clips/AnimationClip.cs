namespace Engine.Animation;

/// <summary>Values of an object tree over time, authored once for all objects of that shape.</summary>
public sealed class AnimationClip : DataAsset
{
    /// <summary>Seconds; where it is 0, the last key ends the clip.</summary>
    public float Length { get; set; }

    public bool IsLooped { get; set; }

    public List<ClipTrack> Tracks { get; set; } = [];

    public float Duration
    {
        get
        {
            var duration = Length;
            if (duration <= 0)
                foreach (var track in Tracks)
                    if (track.Keys.Count > 0)
                        duration = Math.Max(duration, track.Keys[^1].At);
            return duration;
        }
    }
}
