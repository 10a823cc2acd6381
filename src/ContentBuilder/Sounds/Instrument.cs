namespace ContentBuilder.Sounds;

/// <summary>Layers that sound together for each note of a melody.</summary>
internal sealed class Instrument : SoundElement
{
    public string Name { get; set; } = "";

    internal List<SoundLayer> Layers { get; } = [];
}
