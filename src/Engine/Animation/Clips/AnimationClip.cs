namespace Engine.Animation;

/// <summary>Values of an object tree over time, authored once for all objects of that shape.</summary>
public sealed class AnimationClip : DataAsset
{
    /// <summary>Seconds; where it is 0, the last key ends the clip.</summary>
    public float Length { get; set; }

    public bool IsLooped { get; set; }

    public List<ClipTrack> Tracks { get; set; } = [];

    public float Duration => Length > 0 ? Length : Tracks.Select(track => track.Keys.Count == 0 ? 0 : track.Keys[^1].At).DefaultIfEmpty().Max();
}
