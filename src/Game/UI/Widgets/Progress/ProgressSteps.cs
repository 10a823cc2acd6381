namespace Orvat.Framework.Gui.Impl;

/// <summary>The way of a progress bar to its target, at the same speed all along.</summary>
public static class ProgressSteps
{
    private const float UsualFrame = 1 / 60f;

    /// <summary>For this frame. The next one may be shorter.</summary>
    /// <param name="seconds">The time from empty to full.</param>
    public static float GetStep(float seconds)
    {
        // A paused game has frames without length, but its bars must still arrive.
        var frame = GameTime.Delta > 0 ? GameTime.Delta : UsualFrame;
        return frame / seconds;
    }

    public static float Advance(float from, float to, float step) =>
        MathF.Abs(to - from) > step ? from + MathF.Sign(to - from) * step : to;
}
