using SkiaSharp;

namespace ContentBuilder.Pictures;

/// <summary>A drawn picture without its empty borders, at twice the reference size. All lengths but the bitmap's are reference pixels.</summary>
internal sealed record Picture(
    SourceFile Source,
    SKBitmap Pixels,
    Vector2 Size,
    Vector4 Padding,
    Vector4 Border,
    Vector2 Pivot,
    float PixelsPerUnit) : IDisposable
{
    /// <summary>Pixels of the bitmap for one reference pixel. The texture's first mipmap is then the reference size itself.</summary>
    public const int Scale = 2;

    /// <summary>The largest part without a clear pixel, in those of the bitmap; empty if it hides next to nothing.</summary>
    public SKRectI SolidPart { get; } = Pictures.SolidPart.Find(Pixels);

    public void Dispose() => Pixels.Dispose();
}
