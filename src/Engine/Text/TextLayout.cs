using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Breaks a text into lines and places its characters. Knows the tags <c>color</c>, <c>size</c> and <c>b</c>;
/// anything else between angle brackets is text. Kept and used again, so that laying out anew allocates nothing.
/// </summary>
public sealed class TextLayout
{
    private const int MostBalancedLines = 5;

    private readonly List<LaidGlyph> _glyphs = [];
    private readonly List<LaidLine> _lines = [];
    private readonly Stack<Color> _colors = [];
    private readonly Stack<float> _sizes = [];
    private bool _hasRightToLeft;

    public IReadOnlyList<LaidGlyph> Glyphs => _glyphs;

    public IReadOnlyList<LaidLine> Lines => _lines;

    public Vector2 Size { get; private set; }

    /// <summary>A word is longer than a line, and goes on in the next one.</summary>
    public bool HasTornWord { get; private set; }

    /// <summary>How far the first line's letters reach above it, so that callers can place the text's top.</summary>
    public float LineHeight { get; private set; }

    /// <param name="width">Lines break beyond it; infinite for one line a paragraph.</param>
    /// <param name="hasTags">False for what players wrote: then all of it is shown.</param>
    /// <param name="isBalanced">False where lines are filled one after the other, as who writes expects it.</param>
    public void Arrange(string text, TextStyle style, float size, float width, float lineSpacing = 1, bool hasTags = true, bool isBalanced = true)
    {
        _glyphs.Clear();
        _lines.Clear();
        HasTornWord = false;
        _hasRightToLeft = false;
        Read(text, style, size, hasTags);
        if (_hasRightToLeft)
            RightToLeft.Join(_glyphs);
        var face = Fonts.Get(style.Weight);
        LineHeight = (face.Ascent + face.Descent) * size * lineSpacing;
        Break(width, face.Ascent * size, isBalanced);
        var widest = 0f;
        foreach (var line in _lines)
            widest = Math.Max(widest, line.Width);
        Size = new Vector2(widest, _lines.Count == 0 ? 0 : (_lines.Count - 1) * LineHeight + (face.Ascent + face.Descent) * size);
    }

    private void Read(string text, TextStyle style, float size, bool hasTags)
    {
        _colors.Clear();
        _sizes.Clear();
        var bold = 0;
        var previous = 0;
        for (var at = 0; at < text.Length;)
        {
            if (hasTags && text[at] == '<' && TryReadTag(text, ref at, ref bold, size))
                continue;
            if (Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out var length) != System.Buffers.OperationStatus.Done)
                rune = Rune.ReplacementChar;
            at += length;
            if (rune.Value == '\r')
                continue;
            var weight = bold > 0 ? FontWeight.Bold : style.Weight;
            // Character 0 holds the place of one that is not shown yet.
            var shown = rune.Value == 0 ? ' ' : rune.Value;
            var face = shown == '\n' ? null : Fonts.FaceFor(shown, weight) ?? Fonts.FaceFor('?', weight);
            var glyph = face?.GlyphOf(shown) ?? 0;
            var letterSize = _sizes.TryPeek(out var tagged) ? tagged : size;
            if (face is not null && _glyphs.Count > 0 && _glyphs[^1].Face == face)
                _glyphs[^1] = _glyphs[^1] with { Advance = _glyphs[^1].Advance + face.KerningOf(previous, shown) * letterSize };
            var advance = face is null ? 0 : (face.AdvanceOf(glyph) + style.LetterSpacing) * letterSize;
            _glyphs.Add(new LaidGlyph(shown, face, glyph, 0, advance, letterSize, _colors.TryPeek(out var color) ? color : null));
            previous = shown;
            _hasRightToLeft |= RightToLeft.Has(shown);
        }
    }

    private bool TryReadTag(string text, ref int at, ref int bold, float size)
    {
        var end = text.IndexOf('>', at);
        if (end < 0)
            return false;
        var tag = text.AsSpan(at + 1, end - at - 1);
        if (tag.SequenceEqual("b"))
            bold++;
        else if (tag.SequenceEqual("/b"))
            bold--;
        else if (tag.SequenceEqual("/color"))
            _colors.TryPop(out _);
        else if (tag.SequenceEqual("/size"))
            _sizes.TryPop(out _);
        else if (tag.StartsWith("color=") && Color.TryParse(tag[6..], out var color))
            _colors.Push(color);
        else if (tag.StartsWith("size=") && TryReadSize(tag[5..], size, out var letterSize))
            _sizes.Push(letterSize);
        else
            return false;
        at = end + 1;
        return true;
    }

    /// <summary>A number of pixels, or a share of the text's size such as "80%".</summary>
    private static bool TryReadSize(ReadOnlySpan<char> text, float size, out float result)
    {
        var isShare = text.EndsWith("%");
        if (!float.TryParse(isShare ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out result))
            return false;
        result = isShare ? size * result / 100 : result;
        return true;
    }

    private void Break(float width, float firstBaseline, bool isBalanced)
    {
        var first = 0;
        while (first < _glyphs.Count)
        {
            var end = first;
            while (end < _glyphs.Count && _glyphs[end].Character != '\n')
                end++;
            end = Math.Min(end + 1, _glyphs.Count);
            var room = isBalanced ? Balance(first, end, width) : width;
            while (first < end)
            {
                var next = FindLineEnd(first, room, out var quality);
                HasTornWord |= quality == LineBreak.Never;
                AddLine(first, next, firstBaseline);
                first = next;
            }
        }
        if (_glyphs.Count > 0 && _glyphs[^1].Character == '\n')
            _lines.Add(new LaidLine(_glyphs.Count, 0, 0, firstBaseline + _lines.Count * LineHeight));
    }

    /// <summary>The smallest width in which a short paragraph has no more lines, so that none is left with a single word.</summary>
    private float Balance(int first, int end, float width)
    {
        var lines = CountLines(first, end, width);
        if (lines is < 2 or > MostBalancedLines)
            return width;
        var (tooNarrow, fits) = (0f, width);
        while (fits - tooNarrow > width / 64)
        {
            var middle = (tooNarrow + fits) / 2;
            if (CountLines(first, end, middle) <= lines)
                fits = middle;
            else
                tooNarrow = middle;
        }
        return fits;
    }

    /// <summary>Too many to count where one would end badly.</summary>
    private int CountLines(int first, int end, float width)
    {
        var lines = 0;
        while (first < end)
        {
            first = FindLineEnd(first, width, out var quality);
            lines++;
            if (quality != LineBreak.Good)
                return int.MaxValue;
        }
        return lines;
    }

    /// <summary>The glyph that begins the next line: after a line feed, else at the last good place to break that still fits.</summary>
    private int FindLineEnd(int first, float width, out LineBreak endQuality)
    {
        var used = 0f;
        var (lastGood, lastTolerable) = (-1, -1);
        endQuality = LineBreak.Good;
        for (var i = first; i < _glyphs.Count; i++)
        {
            if (_glyphs[i].Character == '\n')
                return i + 1;
            if (i > first)
            {
                var quality = LineBreaking.Between(i > first + 1 ? _glyphs[i - 2].Character : 0, _glyphs[i - 1].Character, _glyphs[i].Character);
                if (quality == LineBreak.Good)
                    lastGood = i;
                else if (quality == LineBreak.Tolerable)
                    lastTolerable = i;
            }
            used += _glyphs[i].Advance;
            // Spaces may hang over the end of a line.
            if (used <= width + 0.01f || _glyphs[i].Character == ' ')
                continue;
            if (lastGood > first)
                return lastGood;
            endQuality = lastTolerable > first ? LineBreak.Tolerable : LineBreak.Never;
            return lastTolerable > first ? lastTolerable : Math.Max(i, first + 1);
        }
        return _glyphs.Count;
    }

    private void AddLine(int first, int next, float firstBaseline)
    {
        var x = 0f;
        var width = 0f;
        for (var i = first; i < next; i++)
        {
            var glyph = _glyphs[i];
            _glyphs[i] = glyph with { X = x };
            x += glyph.Advance;
            if (glyph.Character is not (' ' or '\n'))
                width = x;
        }
        if (_hasRightToLeft)
            RightToLeft.Turn(_glyphs, first, next);
        _lines.Add(new LaidLine(first, next - first, width, firstBaseline + _lines.Count * LineHeight));
    }
}
