namespace Orvat.Framework.Scenes.Impl;

/// <summary>A loading screen whose label shows only when it is told to.</summary>
public sealed class LoadingScreen : Component
{
    [Authored] private SceneObject _label = null!;

    public void SetData() => _label.SetActive(true);
}
