using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

internal sealed class GlTexture : Texture
{
    private readonly GL _gl;
    private readonly bool _hasMipmaps;

    public GlTexture(GL gl, int width, int height, bool hasMipmaps) : base(width, height)
    {
        _gl = gl;
        _hasMipmaps = hasMipmaps;
        Name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Name);
        // A texture with mipmaps is written whole. In others, pixels that nobody writes must be clear: they blend into the edge of their neighbours.
        var clear = hasMipmaps ? [] : new byte[width * height * 4];
        gl.TexImage2D<byte>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, clear);
        var smaller = hasMipmaps ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)smaller);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
    }

    public uint Name { get; }

    public override void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        ThrowIfDestroyed();
        _gl.BindTexture(TextureTarget.Texture2D, Name);
        _gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rgba);
        if (!_hasMipmaps)
            return;
        if (width == Width && height == Height)
            WriteMipmaps(MemoryMarshal.Cast<byte, uint>(rgba));
        else
            _gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>Much faster than asking a graphics library that draws in software, where the first pictures of a game wait for it.</summary>
    private void WriteMipmaps(ReadOnlySpan<uint> pixels)
    {
        var (width, height) = (Width, Height);
        for (var level = 1; width > 1 || height > 1; level++)
        {
            pixels = Mipmap.Halve(pixels, ref width, ref height);
            _gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
    }

    protected override void Free() => _gl.DeleteTexture(Name);
}
