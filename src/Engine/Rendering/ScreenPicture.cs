using SkiaSharp;

namespace Engine;

/// <summary>The window as it was last drawn.</summary>
public static class ScreenPicture
{
    /// <summary>Writes a PNG file, and answers its pixels.</summary>
    public static byte[] Save(string path)
    {
        var pixels = Graphics.Device.ReadPixels();
        var info = new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
        return pixels;
    }
}
