namespace Orvat.Framework.InputModule;

/// <summary>Which of the two layouts a screen gets.</summary>
public static class SimpleScreenOrientation
{
    public static SimpleOrientation GetSimpleScreenOrientation(ScreenOrientation screenOrientation) =>
        screenOrientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight ? SimpleOrientation.Landscape : SimpleOrientation.Portrait;

    public static ScreenOrientation GetScreenOrientation() => Screen.Orientation;

    public static ScreenOrientation GetScreenOrientation(SimpleOrientation simpleOrientation) =>
        simpleOrientation == SimpleOrientation.Landscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    public static ScreenOrientation GetScreenOrientationByResolution() => GetScreenOrientationByResolution(Screen.Size.X, Screen.Size.Y);

    public static ScreenOrientation GetScreenOrientationByResolution(float width, float height) =>
        height < width ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
}
