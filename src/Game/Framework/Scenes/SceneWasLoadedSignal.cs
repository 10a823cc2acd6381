namespace Orvat.Framework.Scenes;

public sealed record SceneWasLoadedSignal(string SceneName);
