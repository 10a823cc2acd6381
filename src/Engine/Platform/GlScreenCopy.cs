/*
 * Copies the current picture into a texture of its own, shrunk by a fixed divisor, and leaves that
 * texture bound to unit 1, where GlShader points "behind" and "sharpBehind". Take makes the
 * texture anew when the size changes, but keeps one framebuffer for all sizes.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Keeps what was drawn so far, for shaders that show what lies behind, in the second texture unit.</summary>
internal sealed class GlScreenCopy(GL gl, int shrink)
{
    private GlTexture? _texture;
    private uint _frame;
    private Vector2 _size;

    public bool IsReady => _texture is not null;

    public void Take(Vector2 size)
    {
        var (width, height) = ((int)size.X, (int)size.Y);
        var (ownWidth, ownHeight) = (Math.Max(1, width / shrink), Math.Max(1, height / shrink));
        // Chosen before the texture is made, since its constructor binds it to the active unit and
        // would otherwise displace the picture in unit 0.
        gl.ActiveTexture(TextureUnit.Texture1);
        if (_size != size)
        {
            _size = size;
            _texture?.Destroy();
            _texture = new GlTexture(gl, ownWidth, ownHeight, hasMipmaps: false);
            if (_frame == 0)
                _frame = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _frame);
            gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, _texture.Name, 0);
        }
        gl.BindTexture(TextureTarget.Texture2D, _texture!.Name);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _frame);
        // A blit obeys the scissor rectangle, which would cut the copy.
        gl.Disable(EnableCap.ScissorTest);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, ownWidth, ownHeight, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        gl.Enable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.ActiveTexture(TextureUnit.Texture0);
    }
}
