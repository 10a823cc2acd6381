using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// The built content by id: the path below <c>content/</c> without its extension. One id is always the same object.
/// </summary>
public static class Assets
{
    /// <summary>Loads a sprite, sound, template (<see cref="SceneObject"/>), text or data asset; a missing one is logged and is none.</summary>
    public static T? Load<T>(string id) where T : class => throw new NotImplementedException();

    public static bool TryLoad<T>(string id, [NotNullWhen(true)] out T? asset) where T : class => throw new NotImplementedException();

    /// <summary>Loads a text or data asset anew, for content whose readers each need a copy of their own.</summary>
    public static ValueTask<T?> LoadAsync<T>(string id, CancellationToken cancellation = default) where T : class => throw new NotImplementedException();
}
