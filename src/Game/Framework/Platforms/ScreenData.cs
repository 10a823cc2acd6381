namespace Orvat.Framework.Platforms;

/// <summary>The screen's width divided by its height, and its diagonal in inches.</summary>
public readonly record struct ScreenData(float ScreenRatio, float ScreenSizeInch);

public interface IScreenDataInitializer
{
    ScreenData GetScreenData();
}
