using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes;

/// <summary>Changes scenes behind a loading screen. The caller's step runs between the old scene's end and the new one's load.</summary>
public interface IScenes : IModule
{
    event Action<ISceneLoadData>? OnChangeSceneProcessStarted;

    event Action<ISceneLoadData>? OnLoadLevelComplete;

    event Action<ISceneData>? OnLoadSceneComplete;

    event Action<ISceneData>? OnLoadSceneStart;

    event Action? OnSetSceneActive;

    event Action? OnSceneUnload;

    ISceneData? PreviousSceneData { get; }

    ISceneData? LoadingSceneData { get; }

    ISceneData? CurrentSceneData { get; }

    ISceneLoadData? CurrentSceneLoadData { get; }

    bool IsLoading { get; }

    Task<bool> TryLoadScene(ISceneLoadData sceneData, Func<Task>? onUnload = null);

    Task LoadScene(ISceneLoadData sceneData, Func<Task>? onUnload = null);

    Task ReloadCurrentScene(Func<Task>? onUnload = null);

    Task UnloadScene(Func<Task>? onUnload = null);

    /// <summary>Takes a scene that is loaded already as the current one.</summary>
    void SetSceneActive(ISceneData sceneData);
}

/// <summary>Begins the open scene anew, for what changed too much to be shown in it.</summary>
public interface ISceneReloader
{
    /// <summary>The step runs between the old scene's end and the new one's beginning.</summary>
    Task ReloadScene(Func<Task>? onUnload);
}

/// <summary>Describes a scene. Two descriptions with the same id mean the same scene.</summary>
public interface ISceneData
{
    string SceneGuid { get; }

    string SceneName { get; }

    IAssetBundleRule? AssetBundleRule { get; }
}

public interface ISceneLoadData
{
    ISceneData SceneData { get; }

    IAssetReference<SceneObject>? LoadingScreen { get; }
}
