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
        // Pixels that nobody writes must be clear: neighbours of a picture blend into its edge.
        gl.TexImage2D<byte>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, new byte[width * height * 4]);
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
        if (_hasMipmaps)
            _gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    protected override void Free() => _gl.DeleteTexture(Name);
}
