namespace Engine.UI;

/// <summary>Where the places between the characters of a text lie that somebody writes.</summary>
internal sealed class TextPlaces(Text label, Func<int, int> next)
{
    public float LineHeight => Layout.LineHeight;

    private TextLayout Layout => label.Layout;

    public int LineOf(int place)
    {
        var glyph = GlyphsBefore(place);
        var line = 0;
        while (line + 1 < Layout.Lines.Count && Layout.Lines[line + 1].First <= glyph)
            line++;
        return line;
    }

    /// <summary>How far from the left edge a place lies in its line.</summary>
    public float XOf(int place)
    {
        var glyph = GlyphsBefore(place);
        if (glyph < Layout.Glyphs.Count)
            return Layout.Glyphs[glyph].Start;
        // A line feed at the end has begun a line in which nothing stands yet.
        return Layout.Lines is [.., { Count: > 0 }] ? EndOfGlyph(glyph) : 0;
    }

    /// <summary>The place of a line that lies nearest to a point.</summary>
    public int At(float x, int line)
    {
        var (place, end) = (StartOf(line), EndOf(line));
        var (nearest, distance) = (place, Math.Abs(XOf(place) - x));
        while (place < end)
        {
            place = next(place);
            var other = Math.Abs(EndOfGlyph(GlyphsBefore(place)) - x);
            if (other < distance)
                (nearest, distance) = (place, other);
        }
        return nearest;
    }

    public int StartOf(int line) => Layout.Lines.Count == 0 ? 0 : PlaceAfter(Layout.Lines[Math.Clamp(line, 0, Layout.Lines.Count - 1)].First);

    /// <summary>Before the space or the line feed that leads to the next line, if there is one.</summary>
    public int EndOf(int line)
    {
        if (line >= Layout.Lines.Count - 1)
            return label.Value.Length;
        var last = Layout.Lines[line].First + Layout.Lines[line].Count;
        return PlaceAfter(Layout.Glyphs[last - 1].Character is ' ' or '\n' ? last - 1 : last);
    }

    private float EndOfGlyph(int glyphs) => glyphs == 0 ? 0 : Layout.Glyphs[glyphs - 1].End;

    private int GlyphsBefore(int place)
    {
        var glyphs = 0;
        foreach (var _ in label.Value.AsSpan(0, place).EnumerateRunes())
            glyphs++;
        return Math.Min(glyphs, Layout.Glyphs.Count);
    }

    private int PlaceAfter(int glyphs)
    {
        var place = 0;
        foreach (var rune in label.Value.EnumerateRunes())
        {
            if (glyphs-- == 0)
                break;
            place += rune.Utf16SequenceLength;
        }
        return place;
    }
}
