namespace Orvat.Framework.Scenes;

/// <summary>A scene begins. One that came without a loading screen is not named.</summary>
public sealed record SceneStartSignal(string? CurrentSceneGuid, string? PreviousSceneGuid);

/// <summary>For scenes that tell by themselves that they are there.</summary>
public sealed record SceneWasLoadedSignal(string SceneName);
