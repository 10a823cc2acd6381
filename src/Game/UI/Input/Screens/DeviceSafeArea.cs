namespace Orvat.Framework.InputModule.Impl;

/// <summary>The part of the screen, in pixels and held upright, that some models leave free.</summary>
public sealed record DeviceSafeArea
{
    public List<string> Models { get; init; } = [];

    public Rect Area { get; init; }
}
