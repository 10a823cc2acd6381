namespace Orvat.Framework.InputModule.Impl;

/// <summary>The screen for which a canvas is drawn, at one shape of the real one.</summary>
/// <param name="AspectResolution">The longer side over the shorter one.</param>
public readonly record struct CanvasAspectResolution(float AspectResolution, Vector2 CanvasResolution);
