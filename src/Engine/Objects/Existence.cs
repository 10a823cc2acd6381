using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The one test whether a reference still leads to something, whatever the type it is held as.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this object? target) =>
        target is EngineObject engineObject ? !engineObject.IsDestroyed : target is not null;

    /// <summary>The target, or none when it was destroyed: for <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNone<T>(this T? target) where T : class => target.Exists() ? target : null;
}
