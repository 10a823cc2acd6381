namespace ContentBuilder.Sounds;

/// <summary>
/// A pattern that is played over and over on changing chords: <c>chords="C:4 Am F:2 G7" notes="1:0.5 2 3 2"</c>. The numbers are the chord's
/// tones, counted up from <see cref="Lowest"/> or, if it is <see cref="IsRooted"/>, from the root that comes next.
/// </summary>
internal sealed class Accompaniment : Melody
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["6"] = [0, 4, 7, 9], ["sus4"] = [0, 5, 7],
    };

    /// <summary>Each with its length in beats, which holds until another is given.</summary>
    public string Chords { get; set; } = "";

    public string Lowest { get; set; } = "C3";

    public bool IsRooted { get; set; }

    protected override float ReadRound(float at, List<PlayedNote> notes)
    {
        foreach (var (chord, length) in ReadWords(Chords))
        {
            var tones = FindTones(chord);
            AddPattern(at, at + length, tones, notes);
            at += length;
        }
        return at;
    }

    private void AddPattern(float at, float end, float[] tones, List<PlayedNote> notes)
    {
        var pattern = ReadWords(Notes).ToList();
        for (var i = 0; at < end - 0.001f; i++)
        {
            var (numbers, length) = pattern[i % pattern.Count];
            length = Math.Min(length, end - at);
            if (numbers != "-")
                foreach (var number in numbers.Split('+'))
                    notes.Add(new PlayedNote(at, length, int.TryParse(number, out var tone) && tone > 0 && tone <= tones.Length
                        ? tones[tone - 1]
                        : throw new FormatException($"'{number}' is no tone of a chord: they are counted from 1 to {tones.Length}")));
            at += length;
        }
    }

    private float[] FindTones(string chord)
    {
        var rootLength = chord.Length > 1 && chord[1] is '#' or 'b' ? 2 : 1;
        if (!Kinds.TryGetValue(chord[rootLength..], out var kind))
            throw new FormatException($"'{chord}' is no chord: write a root and one of {string.Join(", ", Kinds.Keys.Skip(1))}");
        const int octaves = 5;
        var lowest = Pitch.Parse(Lowest) * 0.999f;
        var root = Pitch.Parse($"{chord[..rootLength]}0");
        while (IsRooted && root < lowest)
            root *= 2;
        return
        [
            .. Enumerable.Range(0, 2 * octaves).SelectMany(octave => kind.Select(step => root * MathF.Pow(2, octave + step / 12f)))
                .Where(tone => tone >= lowest).Order().Take(octaves * kind.Length),
        ];
    }
}
