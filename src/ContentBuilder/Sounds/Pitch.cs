/*
 * Turns text into hertz, trying a plain number first and then a note name, tuned so that A4 is
 * 440.
 */
using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>A frequency, written in hertz or as a note with its octave: "440", "A4", "F#5", "Bb3".</summary>
internal static class Pitch
{
    /// <summary>
    /// The position is the number of semitones above C; the blanks hold the places of the black
    /// keys.
    /// </summary>
    private const string Notes = "C D EF G A B";

    public static float Parse(string text)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var hertz))
            return hertz;
        var semitone = text.Length < 2 || text[0] == ' ' ? -1 : Notes.IndexOf(text[0]);
        var accidental = text.Length < 3 ? 0 : text[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        if (semitone < 0 || !int.TryParse(text.AsSpan(accidental == 0 ? 1 : 2), CultureInfo.InvariantCulture, out var octave))
            throw new FormatException($"'{text}' is no pitch: write hertz or a note such as A4 or F#5");
        // A is semitone 9, so F#5 gives (5 + 1 - 9) / 12 + 1 = 0.75 octaves above A4, about 740
        // Hz.
        return 440 * MathF.Pow(2, (semitone + accidental - 9) / 12f + octave - 4);
    }
}
