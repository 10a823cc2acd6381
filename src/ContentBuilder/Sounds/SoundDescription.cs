namespace ContentBuilder.Sounds;

/// <summary>A sound as its file describes it.</summary>
internal sealed class SoundDescription
{
    public float Volume { get; set; } = 1;

    /// <summary>Beats a minute.</summary>
    public float Tempo { get; set; } = 120;

    /// <summary>What rings on after the last beat goes into the beginning, so that the sound can start over without a seam.</summary>
    public bool Loop { get; set; }

    internal List<SoundElement> Elements { get; } = [];
}
