using System.Text;

namespace Engine;

/// <summary>
/// Turns round what is written from right to left, in a line that itself runs from left to right: players may have such names. Numbers keep their direction.
/// </summary>
internal static class RightToLeft
{
    /// <summary>Whether Hebrew, Arabic or one of their relatives is written with the character.</summary>
    public static bool Has(int character) => character is >= 0x0590 and < 0x0900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFEFF;

    /// <summary>Letters of one word may be written together, and then look otherwise than alone.</summary>
    public static void Join(List<LaidGlyph> glyphs)
    {
        for (var first = 0; first < glyphs.Count; first++)
        {
            if (!CanJoin(glyphs[first]) || glyphs[first].Face is not { } face)
                continue;
            var end = first + 1;
            while (end < glyphs.Count && CanJoin(glyphs[end]) && glyphs[end].Face == face)
                end++;
            var shapes = face.Join([.. glyphs[first..end].Select(static glyph => (char)glyph.Character)]);
            for (var i = first; i < end; i++)
            {
                // Two letters may share a sign, which stands for the first of them.
                var (glyph, shape) = (glyphs[i], shapes[i - first]);
                glyphs[i] = shape == 0
                    ? glyph with { Face = null, Advance = 0 }
                    : glyph with { Index = shape, Advance = glyph.Advance + (face.AdvanceOf(shape) - face.AdvanceOf(glyph.Index)) * glyph.Size };
            }
            first = end - 1;
        }
    }

    /// <param name="glyphs">Placed from left to right.</param>
    /// <param name="first">Where the line begins.</param>
    /// <param name="end">Where the next line begins.</param>
    public static void Turn(List<LaidGlyph> glyphs, int first, int end)
    {
        while (first < end)
        {
            if (!Has(glyphs[first].Character))
            {
                first++;
                continue;
            }
            var next = FindEnd(glyphs, first, end);
            var x = glyphs[next - 1].X + glyphs[next - 1].Advance;
            while (first < next)
            {
                var group = first + 1;
                while (IsDigit(glyphs[first].Character) && group < next && IsDigit(glyphs[group].Character))
                    group++;
                for (var i = first; i < group; i++)
                    x -= glyphs[i].Advance;
                for (var at = x; first < group; first++)
                {
                    glyphs[first] = glyphs[first] with { X = at, IsTurned = !IsDigit(glyphs[first].Character) };
                    at += glyphs[first].Advance;
                }
            }
        }
    }

    /// <summary>After the last such letter before one that is written the other way.</summary>
    private static int FindEnd(List<LaidGlyph> glyphs, int first, int end)
    {
        var next = first;
        for (var i = first; i < end && (Has(glyphs[i].Character) || !Rune.IsLetter(new Rune(glyphs[i].Character))); i++)
            if (Has(glyphs[i].Character))
                next = i + 1;
        return next;
    }

    /// <summary>Letters that no font has keep the box that stands for them.</summary>
    private static bool CanJoin(LaidGlyph glyph) => glyph.Index != 0 && Has(glyph.Character);

    private static bool IsDigit(int character) => character is >= '0' and <= '9';
}
