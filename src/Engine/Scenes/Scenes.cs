using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The loaded scenes, and those that can be loaded. A scene goes by its path, its name (the path's last part) or its index.</summary>
public static class Scenes
{
    private static readonly List<Scene> LoadedScenes = [];
    private static readonly Dictionary<string, List<SceneObject>> Ahead = [];

    /// <summary>The scene that takes new objects without a parent.</summary>
    public static Scene Active { get; private set; } = new("");

    /// <summary>Holds what outlives scene changes.</summary>
    public static Scene Persistent { get; private set; } = new("persistent");

    public static IReadOnlyList<Scene> Loaded => LoadedScenes;

    /// <summary>
    /// The paths of all scenes by index. Scenes that lie higher in the folders come first, so the first scene of the program
    /// is the one in the root of the content that was mounted first.
    /// </summary>
    public static IReadOnlyList<string> InBuild =>
        [.. Assets.Indexes.SelectMany(index => index.Entries.Values.Where(entry => entry.Kind == ContentKind.Scene).Select(entry => entry.Id)
            .OrderBy(path => path.Count(letter => letter == '/')).ThenBy(path => path, StringComparer.Ordinal)).Distinct()];

    public static SceneLoading Load(string pathOrName, SceneLoadMode mode = SceneLoadMode.Single)
    {
        var loading = new SceneLoading(PathOf(pathOrName), mode);
        loading.Run().Forget();
        return loading;
    }

    /// <summary>
    /// Reads a scene before it is loaded, on any thread, while no frames run: the first ones are ready by the time the system has opened
    /// the window. Faults are left to the loading.
    /// </summary>
    public static void ReadAhead(string pathOrName)
    {
        try
        {
            var path = PathOf(pathOrName);
            Ahead[path] = Assets.ReadScene(path);
        }
        catch (Exception exception) when (exception is ContentException or ArgumentException)
        {
            // Whoever loads the scene hears of it.
        }
    }

    /// <summary>By index; the first scene in place of all others starts the game anew.</summary>
    public static SceneLoading Load(int index, SceneLoadMode mode = SceneLoadMode.Single) => Load(InBuild[index], mode);

    public static Scene? Find(string pathOrName) =>
        LoadedScenes.Find(scene => scene.Path == pathOrName) ?? LoadedScenes.Find(scene => scene.Name == pathOrName);

    /// <summary>The first active object at a path, see <see cref="SceneObject.Path"/>. Several objects may have one name.</summary>
    public static SceneObject? FindActive(string path)
    {
        var found = LoadedScenes.Append(Active).Append(Persistent).SelectMany(scene => scene.Roots);
        var names = path.Split('/');
        for (var i = 0; i < names.Length; i++)
        {
            var name = names[i];
            found = (i == 0 ? found : found.SelectMany(parent => parent.Children)).Where(candidate => candidate.IsActive && candidate.Name == name);
        }
        return found.FirstOrDefault();
    }

    public static void SetActive(Scene scene)
    {
        if (!scene.IsLoaded)
            throw new InvalidOperationException($"{scene} is not loaded");
        Active = scene;
    }

    /// <summary>Destroys the scene at the end of the frame; false for one that is gone already.</summary>
    public static async ValueTask<bool> Unload(Scene scene)
    {
        await Wait.FrameEnd();
        if (!scene.IsLoaded)
            return false;
        if (Active == scene)
            Active = LoadedScenes.Find(other => other != scene) ?? new Scene("");
        Close(scene);
        return true;
    }

    /// <summary>Lets go of the assets that nothing uses any more.</summary>
    public static async ValueTask FreeUnusedAssets()
    {
        await Wait.FrameEnd();
        Assets.FreeUnused();
    }

    /// <summary>Most of what loading made stays. The collector takes a moment to find that out, which is better one of the loading screen than one of play.</summary>
    public static void SettleMemory()
    {
        if (GameTime.ConstantFrame is null)
            GC.Collect(0);
    }

    internal static void ForgetReadAhead() => Ahead.Clear();

    internal static List<SceneObject>? TakeReadAhead(string path)
    {
        Ahead.Remove(path, out var roots);
        return roots;
    }

    internal static Scene Activate(string path, List<SceneObject> roots, SceneLoadMode mode)
    {
        var scene = new Scene(NameOf(path), path);
        if (mode == SceneLoadMode.Single)
        {
            CloseLoaded();
        }
        if (mode == SceneLoadMode.Single || LoadedScenes.Count == 0)
            Active = scene;
        LoadedScenes.Add(scene);
        scene.Begin(roots);
        return scene;
    }

    /// <summary>Ends every scene, at last what was kept across them.</summary>
    internal static void CloseAll()
    {
        CloseLoaded();
        Close(Persistent);
    }

    /// <summary>The newest first, because its objects may use the services of those before.</summary>
    private static void CloseLoaded()
    {
        while (LoadedScenes.Count > 0)
            Close(LoadedScenes[^1]);
        Close(Active);
    }

    private static void Close(Scene scene)
    {
        LoadedScenes.Remove(scene);
        scene.End();
    }

    private static string PathOf(string pathOrName)
    {
        var paths = InBuild;
        return paths.Contains(pathOrName)
            ? pathOrName
            : paths.FirstOrDefault(path => NameOf(path) == pathOrName)
                ?? throw new ArgumentException($"there is no scene '{pathOrName}', only {string.Join(", ", paths)}");
    }

    private static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        LoadedScenes.Clear();
        Ahead.Clear();
        Active = new Scene("");
        Persistent = new Scene("persistent");
    });
}
