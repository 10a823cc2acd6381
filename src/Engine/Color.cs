namespace Engine;

/// <summary>A colour with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa".</summary>
    public static Color Parse(string text)
    {
        if (!TryParse(text, out var color))
            throw new FormatException($"'{text}' is no colour: write #rrggbb or #rrggbbaa");
        return color;
    }

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (4 or 7 or 9) || text[0] != '#')
            return false;
        var width = text.Length == 4 ? 1 : 2;
        Span<float> parts = [1, 1, 1, 1];
        for (var i = 0; 1 + i * width < text.Length; i++)
        {
            if (!byte.TryParse(text.Slice(1 + i * width, width), System.Globalization.NumberStyles.HexNumber, null, out var value))
                return false;
            parts[i] = (width == 1 ? value * 17 : value) / 255f;
        }
        color = new Color(parts[0], parts[1], parts[2], parts[3]);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Four bytes in the order R, G, B, A, as the vertex buffers hold them.</summary>
    public uint ToRgba()
    {
        static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
        return Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;
    }

    public override string ToString()
    {
        var rgba = ToRgba();
        return $"#{rgba & 255:x2}{rgba >> 8 & 255:x2}{rgba >> 16 & 255:x2}{rgba >> 24:x2}";
    }
}
