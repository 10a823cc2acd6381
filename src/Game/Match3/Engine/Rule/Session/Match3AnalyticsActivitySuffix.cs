namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Short labels for whoever keeps the field busy.</summary>
public static class Match3AnalyticsActivitySuffix
{
    private const string Unknown = "unknown";

    public static string Format(object? obj) => Sanitize(obj switch
    {
        null => Unknown,
        string text => text,
        Component { IsDestroyed: false } component => component.SceneObject.Name,
        SceneObject { IsDestroyed: false } sceneObject => sceneObject.Name,
        _ => obj.GetType().Name,
    });

    public static string Sanitize(string? raw) => string.IsNullOrEmpty(raw) ? Unknown : raw.Replace('+', '_').Replace(' ', '_');
}
