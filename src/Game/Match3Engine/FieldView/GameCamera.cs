/*
 * Controls the match-3 camera: its settings, its size, its way to and from the field, and the
 * foreground cube. Movement and size changes each have an authored or given tween clip and an
 * optional callback. The current camera objects are kept in static fields, so code without a
 * reference to the scene can reach them. Those fields are cleared through RunOnce before the first
 * scene.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Keeps the field in its place on the screen and slides it in and out.</summary>
public sealed class GameCamera : FrameworkBehaviour<IMatch3Scene>
{
    /// <summary>
    /// Static and nullable: callers have to expect null, as Register clears it together with
    /// camera.
    /// </summary>
    public static GameCamera? main;
    public static Camera? camera;
    [Inject] private IInput _inputModule = null!;
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private ITweenClipData? _showFieldTweenClip = null;
    [Authored] private ITweenClipData? _hideFieldTweenClip = null;

    /// <summary>How far off the camera stands before the field is shown.</summary>
    [Authored] private Vector3 _offsetField = default;

    /// <summary>
    /// True unless authored otherwise, so a new camera object starts with this option on.
    /// </summary>
    [Authored] private bool _disabledByDefault = true;
    [Authored] private Transform? _foregroundCubeTransform = null;
    [Authored] private float _borderSize = 0;
    [Authored] private float _foregroundCubeZOffset = 14;
    [Authored] private float _offsetCameraX = 0;
    /// <summary>
    /// Pairs an aspect ratio with a width in the world. Both limits start as zero pairs and need
    /// authored values to mean anything.
    /// </summary>
    [Authored] private CameraAspectWidth _aspectCameraMax = default;
    [Authored] private CameraAspectWidth _aspectCameraMin = default;

    /// <summary>Until the camera has been placed.</summary>
    public bool IsUpdaing { get; private set; }

    public void UpdateSettings() => throw new NotImplementedException();

    public IEnumerator MoveToField() => throw new NotImplementedException();

    public IEnumerator MoveFromField() => throw new NotImplementedException();

    /// <summary>
    /// Both the clip and the callback may be null, which lets the authored clips be passed without
    /// a check although they are optional.
    /// </summary>
    public void PlayPositionTweenClip(ITweenClipData? clipData, Vector3 start, Vector3 target, Action? onComplete) =>
        throw new NotImplementedException();

    public void PlaySizeTweenClip(ITweenClipData? clipData, float targetSize, Action? onComplete) => throw new NotImplementedException();

    public float GetTargetSize() => throw new NotImplementedException();

    public float GetAdjustedCameraSize(float size) => throw new NotImplementedException();

    /// <summary>
    /// Shows where value lies between min and max as a share from 0 to 1. Note that max comes
    /// first: for max 10, min 4 and value 7 the result is 3 / 6 = 0.5. Values at or beyond a limit
    /// return before the division, so equal limits cannot divide by zero: with both at 5, a value
    /// of 5 gives 0 and 6 gives 1.
    /// </summary>
    public float GetCoefficient(float max, float min, float value) => value <= min ? 0 : value >= max ? 1 : (value - min) / (max - min);

    public void SetForegroundCubeScale(Area area) => throw new NotImplementedException();

    public void UpdateCameraTransform() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnEnable() => throw new NotImplementedException();

    protected override void OnDisable() => throw new NotImplementedException();

    /// <summary>
    /// Runs when the module is loaded, without a camera object, and hands over the reset of both
    /// static fields so that no old camera is left in them.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (main, camera) = (null, null));

    /// <summary>How much of the world a screen of some shape shows across.</summary>
    public record struct CameraAspectWidth(float AspectResolution, float TargetObjectWidth);
}
