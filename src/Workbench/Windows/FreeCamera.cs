using Engine;
using Engine.Injection;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;

namespace Workbench.Windows;

/// <summary>Lets the player move the camera beside it from the start.</summary>
public sealed class FreeCamera : Component
{
    [Inject] private IInput _input = null!;

    private DraggableCamera _camera = null!;

    protected override void OnWake()
    {
        _camera = SceneObject.RequireComponent<DraggableCamera>();
        _camera.IsDragAllowed = _camera.IsZoomAllowed = true;
        _input.OnScreenResolutionChange += _camera.OnScreenResolutionChangeHandler;
    }

    protected override void OnDestroy() => _input.OnScreenResolutionChange -= _camera.OnScreenResolutionChangeHandler;
}
