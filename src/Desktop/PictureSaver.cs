using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Desktop;

/// <summary>Leaves pictures of the window for whoever runs the game without a display.</summary>
internal sealed class PictureSaver(string? path)
{
    private const double FirstAfterSeconds = 2;

    private bool _isFirstSaved;

    public void AfterFrame()
    {
        if (_isFirstSaved || GameTime.Unscaled.Now < FirstAfterSeconds)
            return;
        _isFirstSaved = true;
        Save();
    }

    public void Save()
    {
        if (path is null)
            return;
        var pixels = Graphics.Device.ReadPixels();
        var info = new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using (var file = File.Create(path))
            data.SaveTo(file);
        var colors = new HashSet<uint>(MemoryMarshal.Cast<byte, uint>(pixels).ToArray()).Count;
        Console.WriteLine($"Picture of the window: {path}, of {colors} colour{(colors == 1 ? "" : "s")}");
    }
}
