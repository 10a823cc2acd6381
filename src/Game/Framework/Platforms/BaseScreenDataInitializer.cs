/*
 * Derives the aspect ratio and the diagonal in inches from the window's pixels and the dpi: 1920
 * by 1080 at 96 gives about 1.78 and 22.9.
 */
namespace Orvat.Framework.Platforms;

/// <summary>Measures the window anew on each call, since players resize it.</summary>
public sealed class BaseScreenDataInitializer : IScreenDataInitializer
{
    private const float DefaultDpi = 96;
    private const float LeastDpi = 0.1f;

    public ScreenData GetScreenData()
    {
        var dpi = Device.Dpi;
        // Keeps a dpi of zero or nearly zero out of the division below.
        if (dpi <= LeastDpi)
        {
            Log.Warning("BaseScreenDataInitializer# error when defining dpi, default value is used");
            dpi = DefaultDpi;
        }
        var size = Screen.Size;
        return new ScreenData(size.X / size.Y, (size / dpi).Length());
    }
}
