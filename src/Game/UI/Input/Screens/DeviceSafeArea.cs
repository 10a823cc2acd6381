namespace Orvat.Framework.InputModule.Impl;

/// <summary>The part of the screen, in pixels and held upright, that some models leave free.</summary>
public sealed record DeviceSafeArea
{
    public List<string> Models { get; init; } = [];

    public Rect Area { get; init; }
}

/// <summary>The screen for which a canvas is drawn, at one shape of the real one.</summary>
/// <param name="AspectResolution">The longer side over the shorter one.</param>
public readonly record struct CanvasAspectResolution(float AspectResolution, Vector2 CanvasResolution);
