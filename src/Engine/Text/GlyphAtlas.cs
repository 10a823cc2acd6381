using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Holds each glyph once, as the distance of every pixel from its outline. From that the shader draws it sharp at any size,
/// and with outlines and soft shadows of any width up to <see cref="Reach"/>.
/// </summary>
public static class GlyphAtlas
{
    internal const int PixelsPerEm = 64;

    private const int Spread = 12;
    private const int FirstSize = 1024;
    private const int LargestSize = 4096;

    private static readonly Dictionary<(FontFace, ushort), Glyph> Glyphs = [];
    private static readonly Dictionary<(FontFace, ushort), GlyphPicture?> Drawn = [];
    private static Texture? _texture;
    private static int _size = FirstSize;
    private static int _x;
    private static int _y;
    private static int _rowHeight;

    /// <summary>How far outside its outline a glyph can still be drawn, as a share of the font size.</summary>
    public const float Reach = (float)Spread / PixelsPerEm;

    public static Texture Texture => _texture ??= Graphics.Device.CreateTexture(_size, _size, hasMipmaps: false);

    /// <summary>Grows when glyphs moved: whoever keeps their places asks for them again.</summary>
    public static int Version { get; private set; }

    /// <summary>The threshold at which the shader cuts for an outline that lies so far outside the glyph.</summary>
    public static float Threshold(float distance) => 0.5f - Math.Clamp(distance / (2 * Reach), -0.5f, 0.49f);

    public static Glyph Get(FontFace face, ushort glyph)
    {
        if (!Glyphs.TryGetValue((face, glyph), out var known))
        {
            known = Add(face, glyph);
            Glyphs[(face, glyph)] = known;
        }
        return known;
    }

    /// <summary>Draws the letters of most texts ahead; may run on another thread before any text is laid out.</summary>
    internal static void Prepare(FontFace face)
    {
        for (var character = '!'; character <= '~'; character++)
        {
            var glyph = face.GlyphOf(character);
            Drawn[(face, glyph)] = GlyphPicture.Draw(face, glyph, Spread);
        }
    }

    private static Glyph Add(FontFace face, ushort glyph)
    {
        if (!Drawn.TryGetValue((face, glyph), out var picture))
            picture = GlyphPicture.Draw(face, glyph, Spread);
        if (picture is null)
            return default;
        var (left, top, width, height) = (picture.Left, picture.Top, picture.Width, picture.Height);
        var (x, y) = Reserve(width, height);
        var pixels = new byte[picture.Distances.Length * 4];
        for (var at = 0; at < picture.Distances.Length; at++)
            pixels.AsSpan(at * 4, 4).Fill(picture.Distances[at]);
        Texture.Write(x, y, width, height, pixels);
        const float em = PixelsPerEm;
        return new Glyph(new Rect(left / em, -(top + height) / em, width / em, height / em), new Rect(x, y, width, height));
    }

    /// <summary>Finds room row by row. A full atlas starts anew at twice the size, and glyphs come back as texts ask for them.</summary>
    private static (int X, int Y) Reserve(int width, int height)
    {
        if (_x + width > _size)
        {
            _x = 0;
            _y += _rowHeight + 1;
            _rowHeight = 0;
        }
        if (_y + height > _size)
        {
            Clear(Math.Min(_size * 2, LargestSize));
            Version++;
        }
        var place = (_x, _y);
        _x += width + 1;
        _rowHeight = Math.Max(_rowHeight, height);
        return place;
    }

    private static void Clear(int size)
    {
        Glyphs.Clear();
        _texture = null;
        _size = size;
        _x = _y = _rowHeight = 0;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => Clear(FirstSize));
}
