namespace Orvat.Framework.InputModule.Impl;

/// <summary>What input brings along whatever scene is shown.</summary>
public sealed class InputResourcesProvider : DataAsset
{
    [Authored] private SceneObject? _orientationChangeCover = null;
    [Authored] private SafeCanvasConfig? _safeCanvasConfig = null;
    [Authored] private SceneObject? _eventSystem = null;

    /// <summary>A view that hides how everything finds its place after the screen was turned; none where only windows change their shape.</summary>
    public SceneObject? OrientationChangeCover => _orientationChangeCover;

    public SafeCanvasConfig? SafeCanvasConfig => _safeCanvasConfig;

    /// <summary>The object whose <see cref="GestureInputModule"/> sends all pointer events.</summary>
    public SceneObject? EventSystem => _eventSystem;
}
