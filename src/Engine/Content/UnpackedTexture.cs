using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture on its way to the graphics device, followed by its smaller copies. Its memory is outside the collected one and free again at once:
/// these are megabytes that are needed for a moment.
/// </summary>
internal sealed unsafe class UnpackedTexture(int width, int height, int length) : IDisposable
{
    private byte* _pixels = (byte*)NativeMemory.Alloc((nuint)length);

    public int Width => width;

    public int Height => height;

    public Span<byte> Rgba => _pixels is null ? throw new ObjectDisposedException(nameof(UnpackedTexture)) : new(_pixels, length);

    public void Dispose()
    {
        NativeMemory.Free(_pixels);
        _pixels = null;
    }
}
