namespace Orvat.Framework.Gui.Impl;

/// <summary>Looks up how large something is on a screen of a given shape: the long side over the short one.</summary>
public static class AspectScale
{
    public static float ScreenAspect
    {
        get
        {
            var size = Screen.Size;
            return MathF.Max(size.X, size.Y) / MathF.Min(size.X, size.Y);
        }
    }

    /// <summary>The scale of the last entry that is not longer than the screen.</summary>
    public static Vector3 Find(IReadOnlyDictionary<float, Vector3>? scales, float aspect)
    {
        if (!IsUsable(scales))
            return Vector3.One;
        var found = Vector3.One;
        foreach (var (key, scale) in scales.OrderBy(entry => entry.Key))
        {
            if (key > aspect)
                break;
            found = scale;
        }
        return found;
    }

    /// <summary>Between the two entries that are next to the screen's shape; beyond the ends the outermost one.</summary>
    public static Vector3 Interpolate(IReadOnlyDictionary<float, Vector3>? scales, float aspect)
    {
        if (!IsUsable(scales))
            return Vector3.One;
        var entries = scales.OrderBy(entry => entry.Key).ToArray();
        if (aspect <= entries[0].Key)
            return entries[0].Value;
        for (var i = 1; i < entries.Length; i++)
            if (aspect <= entries[i].Key)
                return Vector3.Lerp(
                    entries[i - 1].Value, entries[i].Value, (aspect - entries[i - 1].Key) / (entries[i].Key - entries[i - 1].Key));
        return entries[^1].Value;
    }

    private static bool IsUsable([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] IReadOnlyDictionary<float, Vector3>? scales)
    {
        if (scales is null)
            Log.Error("AspectScale is null");
        else if (scales.Count == 0)
            Log.Error("AspectScale is empty");
        return scales is { Count: > 0 };
    }
}
