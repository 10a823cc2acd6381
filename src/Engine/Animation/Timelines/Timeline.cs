namespace Engine.Animation;

/// <summary>A staged scene: clips, switches and sounds on one time line, each on the object it names.</summary>
public sealed class Timeline : DataAsset
{
    /// <summary>Seconds; where it is 0, the last entry ends the timeline.</summary>
    public float Length { get; set; }

    public bool IsLooped { get; set; }

    public List<TimelineEntry> Entries { get; set; } = [];

    public float Duration
    {
        get
        {
            var duration = Length;
            if (duration <= 0)
                foreach (var entry in Entries)
                    duration = Math.Max(duration, entry.At + entry.Duration);
            return duration;
        }
    }
}
