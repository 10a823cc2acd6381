using System.Runtime.InteropServices;
using Engine;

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
        var pixels = ScreenPicture.Save(path);
        var colors = new HashSet<uint>(MemoryMarshal.Cast<byte, uint>(pixels).ToArray()).Count;
        Console.WriteLine($"Picture of the window: {path}, of {colors} colour{(colors == 1 ? "" : "s")}");
    }
}
