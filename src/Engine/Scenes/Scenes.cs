namespace Engine;

/// <summary>The loaded scenes.</summary>
public static class Scenes
{
    private static readonly List<Scene> LoadedScenes = [];

    /// <summary>The scene that takes new objects without a parent.</summary>
    public static Scene Active { get; private set; } = new("");

    /// <summary>Holds what outlives scene changes.</summary>
    public static Scene Persistent { get; private set; } = new("persistent");

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;
}
