using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>
/// Notes for an instrument: <c>"C4:1 E4:0.5 G4 -:1 | C4+E4+G4:2"</c>. After the colon stands the length in beats, which holds until another
/// is given; "-" is a rest, "+" joins a chord, bars are for the reader.
/// </summary>
internal sealed class Melody : SoundElement, IAfterLoading
{
    public string Instrument { get; set; } = "";
    public string Notes { get; set; } = "";
    public float Volume { get; set; } = 1;
    public float Pan { get; set; }

    /// <summary>In beats.</summary>
    public float Start { get; set; }

    public int Repeat { get; set; } = 1;

    void IAfterLoading.AfterLoading() => Read();

    /// <summary>All notes with their starts and lengths in beats, and where the melody ends.</summary>
    public (List<(float Start, float Length, float Pitch)> Notes, float End) Read()
    {
        var notes = new List<(float, float, float)>();
        var words = Notes.Split([' ', '\n', '\r', '\t', '|'], StringSplitOptions.RemoveEmptyEntries);
        var at = Start;
        for (var round = 0; round < Repeat; round++)
        {
            var length = 1f;
            foreach (var word in words)
            {
                var parts = word.Split(':');
                if (parts.Length > 2 || (parts.Length == 2 && !float.TryParse(parts[1], CultureInfo.InvariantCulture, out length)) || length <= 0)
                    throw new FormatException($"'{word}' is no note: write pitch:beats, such as C4:0.5");
                if (parts[0] != "-")
                    foreach (var pitch in parts[0].Split('+'))
                        notes.Add((at, length, Pitch.Parse(pitch)));
                at += length;
            }
        }
        return (notes, at);
    }
}
