using Engine.Animation;
using Engine.Graphs;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Lets a camera show more or less. One that the player can move takes the size for any shape of screen.</summary>
public sealed class CameraSize : CameraActionTask
{
    private const float Tolerance = 0.01f;

    [Inject] private IDraggableCameraModule _draggableCameraModule = null!;

    private Camera _camera = null!;
    private DraggableCamera? _cityCameraController;

    public TaskParameter<float> Size { get; init; } = new();

    public TaskParameter<float> Duration { get; init; } = new() { Value = 0.5f };

    /// <summary>If false, the size counts as half the height of the view.</summary>
    public bool WithCorrectionAspect { get; init; } = true;

    /// <summary>Whether the camera stays inside its border.</summary>
    public bool CanAffectPosition { get; init; }

    /// <summary>Jumps in a scene whose camera the player could not use yet, because there is nothing to come from.</summary>
    public bool IsInstantAfterSceneReload { get; init; }

    private float SizeValue
    {
        get => _cityCameraController?.CameraSize ?? _camera.HalfHeight;
        set
        {
            if (_cityCameraController is null)
                _camera.HalfHeight = value;
            else if (CanAffectPosition)
                _cityCameraController.UpdateCameraSize(value);
            else
                _cityCameraController.CameraSize = value;
        }
    }

    private float SizeValueWithoutCorrection
    {
        get => _cityCameraController?.CameraSizeWithoutCorrection ?? _camera.HalfHeight;
        set
        {
            if (_cityCameraController is null)
                _camera.HalfHeight = value;
            else if (CanAffectPosition)
                _cityCameraController.UpdateCameraSizeWithoutCorrection(value);
            else
                _cityCameraController.CameraSizeWithoutCorrection = value;
        }
    }

    protected override void OnExecute()
    {
        _camera = RequireAgent<Camera>();
        _cityCameraController = _camera.GetComponent<DraggableCamera>();
        var size = Size.Get(Blackboard);
        if (IsInstantAfterSceneReload && !_draggableCameraModule.WasZoomAllowed)
        {
            SizeValue = size;
            EndAction();
        }
        else if (MathF.Abs(Read() - size) <= Tolerance)
            EndAction();
        else
            Play(new FloatTween(Read, Write, size, Duration.Get(Blackboard)) { Target = _camera });
    }

    /// <summary>In the form in which it is written, or a wide view would jump at first.</summary>
    private float Read() => WithCorrectionAspect ? SizeValue : SizeValueWithoutCorrection;

    private void Write(float size)
    {
        if (WithCorrectionAspect)
            SizeValue = size;
        else
            SizeValueWithoutCorrection = size;
    }
}
