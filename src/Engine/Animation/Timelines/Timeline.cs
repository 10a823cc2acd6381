namespace Engine.Animation;

/// <summary>A staged scene: clips, switches and sounds on one time line, each on the object it names.</summary>
public sealed class Timeline : DataAsset
{
    /// <summary>Seconds; where it is 0, the last entry ends the timeline.</summary>
    public float Length { get; set; }

    public bool IsLooped { get; set; }

    public List<TimelineEntry> Entries { get; set; } = [];

    public float Duration => Length > 0 ? Length : Entries.Select(entry => entry.At + entry.Duration).DefaultIfEmpty().Max();
}
