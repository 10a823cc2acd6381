using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>
/// Notes for an instrument: <c>"C4:1 E4:0.5 G4 -:1 | C4+E4+G4:2"</c>. After the colon stands the length in beats, which holds until another
/// is given; "-" is a rest, "+" joins a chord, bars are for the reader.
/// </summary>
internal class Melody : SoundElement, IAfterLoading
{
    public string Instrument { get; set; } = "";
    public string Notes { get; set; } = "";
    public float Volume { get; set; } = 1;
    public float Pan { get; set; }

    /// <summary>In beats.</summary>
    public float Start { get; set; }

    public int Repeat { get; set; } = 1;

    /// <summary>By how many seconds notes may come late, as fingers do. They differ in loudness, too.</summary>
    public float Looseness { get; set; }

    void IAfterLoading.AfterLoading() => Read();

    /// <summary>All notes, and where the melody ends in beats.</summary>
    public (List<PlayedNote> Notes, float End) Read()
    {
        var notes = new List<PlayedNote>();
        var at = Start;
        for (var round = 0; round < Repeat; round++)
            at = ReadRound(at, notes);
        return (notes, at);
    }

    /// <summary>Adds what is heard from there on, and returns where it ends.</summary>
    protected virtual float ReadRound(float at, List<PlayedNote> notes)
    {
        foreach (var (word, length) in ReadWords(Notes))
        {
            if (word != "-")
                foreach (var pitch in word.Split('+'))
                    notes.Add(new PlayedNote(at, length, Pitch.Parse(pitch)));
            at += length;
        }
        return at;
    }

    /// <summary>What stands before the colons, each with its length.</summary>
    protected static IEnumerable<(string Word, float Length)> ReadWords(string text)
    {
        var length = 1f;
        foreach (var word in text.Split([' ', '\n', '\r', '\t', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split(':');
            if (parts.Length > 2 || (parts.Length == 2 && !float.TryParse(parts[1], CultureInfo.InvariantCulture, out length)) || length <= 0)
                throw new FormatException($"'{word}' is no note: write pitch:beats, such as C4:0.5");
            yield return (parts[0], length);
        }
    }
}

/// <summary>A note with its start and length in beats, and its frequency.</summary>
internal readonly record struct PlayedNote(float Start, float Length, float Pitch);
