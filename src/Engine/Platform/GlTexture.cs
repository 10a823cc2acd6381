using Silk.NET.OpenGL;

namespace Engine;

internal sealed class GlTexture : Texture
{
    private const int RowsOfStrip = 16;

    /// <summary>Where only one smaller copy is taken: the next larger one a little longer, so that nothing looks soft.</summary>
    private const float SharperBias = -0.25f;

    /// <summary>What drivers call themselves that draw without a graphics card.</summary>
    private static readonly string[] SlowDrivers = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    private readonly GL _gl;
    private readonly bool _hasMipmaps;

    public GlTexture(GL gl, int width, int height, bool hasMipmaps)
        : this(gl, width, height, hasMipmaps ? ChooseCopies(gl) : TextureMinFilter.Linear)
    {
        _hasMipmaps = hasMipmaps;
        // Pixels that nobody writes must be clear: neighbours of a picture blend into its edge. All at once would be megabytes.
        SetLevel(0, width, height, []);
        var rows = new byte[width * 4 * Math.Min(height, RowsOfStrip)];
        for (var y = 0; y < height; y += RowsOfStrip)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, y, (uint)width, (uint)Math.Min(RowsOfStrip, height - y), PixelFormat.Rgba, PixelType.UnsignedByte, rows);
    }

    public GlTexture(GL gl, int width, int height, int levels, ReadOnlySpan<byte> rgba) : this(gl, width, height, ChooseCopies(gl))
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);
        for (var level = 0; level < levels; level++)
        {
            SetLevel(level, width, height, rgba);
            rgba = rgba[(width * height * 4)..];
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
    }

    private GlTexture(GL gl, int width, int height, TextureMinFilter smaller) : base(width, height)
    {
        _gl = gl;
        Name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Name);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)smaller);
        if (smaller == TextureMinFilter.LinearMipmapNearest)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, SharperBias);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
    }

    public uint Name { get; }

    /// <summary>None for a texture that is gone, and for one of another device.</summary>
    public static GlTexture? Of(Texture? texture) => ((texture is StoredTexture stored ? stored.TakePixels() : texture) as GlTexture).OrNone();

    public override void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        ThrowIfDestroyed();
        _gl.BindTexture(TextureTarget.Texture2D, Name);
        _gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rgba);
        if (_hasMipmaps)
            _gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    protected override void Free() => _gl.DeleteTexture(Name);

    /// <summary>To blend two copies costs a graphics card nothing, but the processor a fifth of a frame.</summary>
    private static TextureMinFilter ChooseCopies(GL gl)
    {
        var driver = gl.GetStringS(StringName.Renderer);
        return Array.Exists(SlowDrivers, driver.Contains) ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear;
    }

    private void SetLevel(int level, int width, int height, ReadOnlySpan<byte> rgba) => _gl.TexImage2D(
        TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, rgba);
}
