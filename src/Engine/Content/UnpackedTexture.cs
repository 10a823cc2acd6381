using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture on its way to the graphics device, followed by its smaller copies. Its memory is outside the collected one and free again at once:
/// these are megabytes that are needed for a moment.
/// </summary>
internal sealed unsafe class UnpackedTexture(int width, int height, int levels, int length) : IDisposable
{
    private const int MapThreshold = -3;
    private const int Megabyte = 1 << 20;

    private byte* _pixels = (byte*)NativeMemory.Alloc((nuint)length);

    static UnpackedTexture() => GiveLargeMemoryBack();

    public int Width => width;

    public int Height => height;

    /// <summary>The picture and its smaller copies.</summary>
    public int Levels => levels;

    public Span<byte> Rgba => _pixels is null ? throw new ObjectDisposedException(nameof(UnpackedTexture)) : new(_pixels, length);

    public void Dispose()
    {
        NativeMemory.Free(_pixels);
        _pixels = null;
    }

    /// <summary>Linux's C library learns to keep freed megabytes for the next ones: hundreds, after a while. Told a size, it gives them back at once.</summary>
    private static void GiveLargeMemoryBack()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "mallopt", out var setOption))
            ((delegate* unmanaged<int, int, int>)setOption)(MapThreshold, Megabyte);
    }
}
