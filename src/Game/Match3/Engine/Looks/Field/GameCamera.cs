using System.Collections;
using System.Runtime.CompilerServices;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Keeps the field in its place on the screen and slides it in and out.</summary>
public sealed class GameCamera : FrameworkBehaviour<IMatch3Scene>
{
    /// <summary>The share of the usual field from which on chips grow no larger.</summary>
    private const float SmallestField = 0.75f;

    public static GameCamera? main;
    public static Camera? camera;
    [Inject] private IInput _inputModule = null!;
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private ITweenClipData? _showFieldTweenClip = null;
    [Authored] private ITweenClipData? _hideFieldTweenClip = null;

    /// <summary>How far off the camera stands before the field is shown.</summary>
    [Authored] private Vector3 _offsetField = default;

    [Authored] private bool _disabledByDefault = true;
    [Authored] private Transform? _foregroundCubeTransform = null;
    [Authored] private float _borderSize = 0;
    [Authored] private float _foregroundCubeZOffset = 14;
    [Authored] private float _offsetCameraX = 0;
    [Authored] private CameraAspectWidth _aspectCameraMax = default;
    [Authored] private CameraAspectWidth _aspectCameraMin = default;

    /// <summary>What a window leaves of the screen that the player reads together with the board.</summary>
    [Authored] private FieldArea? _areaBesideWindow = null;

    /// <summary>What is left if offers stand above that window.</summary>
    [Authored] private FieldArea? _areaBesideOffers = null;
    [Authored] private float _secondsToMakeRoom = 0.35f;

    private bool _hasScreenChanged;
    private ITweenSequence? _movement;
    private Routine? _makingRoom;

    /// <summary>Until the camera has been placed.</summary>
    public bool IsUpdaing { get; private set; }

    private MatchThreeSettings Settings => ((BaseMatch3SceneSubmodule)_match3Scene).M3Settings;

    /// <summary>Fits the field into its area, as soon as both are there.</summary>
    public void UpdateSettings()
    {
        IsUpdaing = true;
        StopRoutines();
        // Its end belongs to the place of before.
        _movement?.Stop();
        _movement = null;
        StartRoutine(FollowFieldArea());
        StartRoutine(PlaceForSession());
    }

    /// <summary>Moves the field beside such a window, and back when that is gone.</summary>
    public void MakeRoomForWindow(bool isOpen, bool hasOffers)
    {
        if (_areaBesideWindow.OrNone() is not { } besideWindow || _areaBesideOffers.OrNone() is not { } besideOffers || IsUpdaing || _movement is not null)
            return;
        besideWindow.SceneObject.SetActive(isOpen && !hasOffers);
        besideOffers.SceneObject.SetActive(isOpen && hasOffers);
        FieldArea.Main?.UpdateParameters();
        _makingRoom?.Stop();
        _makingRoom = StartRoutine(Glide(Transform.Position, camera!.HalfHeight));
    }

    public IEnumerator MoveToField() => Slide(_showFieldTweenClip, Transform.Position - _offsetField, Transform.Position);

    public IEnumerator MoveFromField() => Slide(_hideFieldTweenClip, Transform.Position, Transform.Position + _offsetField);

    public void PlayPositionTweenClip(ITweenClipData? clipData, Vector3 start, Vector3 target, Action? onComplete) =>
        Play<TweenStrikeValueFromObject>(clipData, onComplete, values =>
        {
            values.SetStart(start);
            values.SetEnd(target);
        });

    public void PlaySizeTweenClip(ITweenClipData? clipData, float targetSize, Action? onComplete) =>
        Play<TweenFloatToValueObject>(clipData, onComplete, values => values.To = targetSize);

    /// <summary>Half of the height that the camera has to show.</summary>
    public float GetTargetSize()
    {
        var share = FieldArea.screen_size / FieldArea.size * Settings.SlotSize / 2;
        var area = _sessionInfoModule.CurrentSessionInfo?.Design.Area;
        var columns = Math.Max(area?.Width ?? 0, Settings.CameraWidth * SmallestField);
        var rows = Math.Max(area?.Height ?? 0, Settings.CameraHeight * SmallestField);
        return Math.Max(columns * share.X * Screen.Size.Y / Screen.Size.X, rows * share.Y);
    }

    /// <summary>Between the two limits the width grows with the screen's shape, whatever the field's size.</summary>
    public float GetAdjustedCameraSize(float size)
    {
        var aspect = Screen.Size.X / Screen.Size.Y;
        var share = (aspect - _aspectCameraMin.AspectResolution) / (_aspectCameraMax.AspectResolution - _aspectCameraMin.AspectResolution);
        if (!(share > 0 && share < 1))
            return size;
        return float.Lerp(_aspectCameraMin.TargetObjectWidth, _aspectCameraMax.TargetObjectWidth, share) / aspect;
    }

    public float GetCoefficient(float max, float min, float value) => value <= min ? 0 : value >= max ? 1 : (value - min) / (max - min);

    public void SetForegroundCubeScale(Area area)
    {
        if (_foregroundCubeTransform is not null)
            _foregroundCubeTransform.LocalScale = new Vector3(
                Settings.SlotSize * area.Width + _borderSize, Settings.SlotSize * area.Height + _borderSize, 1);
    }

    public void UpdateCameraTransform()
    {
        var area = _sessionInfoModule.CurrentSessionInfo!.Design.Area;
        var center = new Vector2(area.Width, area.Height) * Settings.SlotSize / 2;
        var size = GetTargetSize();
        var offset = FieldArea.position * 2 / FieldArea.screen_size * size;
        var position = new Vector3(_offsetCameraX + center.X - offset.X * Screen.Size.X / Screen.Size.Y, center.Y - offset.Y, -10);
        if (float.IsFinite(position.X) && float.IsFinite(position.Y))
        {
            camera!.HalfHeight = GetAdjustedCameraSize(size);
            Transform.Position = position;
            if (_foregroundCubeTransform is not null)
                _foregroundCubeTransform.Position = new Vector3(center, _foregroundCubeZOffset);
            SetForegroundCubeScale(area);
        }
        camera!.Enabled = true;
        IsUpdaing = false;
    }

    protected override void OnWake()
    {
        base.OnWake();
        main = this;
        camera = SceneObject.RequireComponent<Camera>();
        if (_disabledByDefault)
            camera.Enabled = false;
    }

    protected override void OnEnable() => _inputModule.OnScreenResolutionChange += OnScreenResolutionChange;

    protected override void OnDisable() => _inputModule.OnScreenResolutionChange -= OnScreenResolutionChange;

    protected override void OnDestroy()
    {
        if (main == this)
            (main, camera) = (null, null);
    }

    /// <summary>The field follows in the same frame, once the interface has its new places.</summary>
    protected override void OnLateUpdate()
    {
        if (!_hasScreenChanged)
            return;
        _hasScreenChanged = false;
        Canvas.UpdateAll();
        UpdateSettings();
    }

    private void OnScreenResolutionChange(int width, int height) => _hasScreenChanged = true;

    private IEnumerator FollowFieldArea()
    {
        while (FieldArea.Main is null)
            yield return null;
        FieldArea.Main.UpdateParameters();
        // The area may come after the session.
        if (!IsUpdaing)
            UpdateCameraTransform();
    }

    private IEnumerator PlaceForSession()
    {
        while (_sessionInfoModule.CurrentSessionInfo is null)
            yield return null;
        UpdateCameraTransform();
    }

    /// <summary>From an earlier place to the one that the field's area asks for now.</summary>
    private IEnumerator Glide(Vector3 from, float fromSize)
    {
        UpdateCameraTransform();
        var (to, toSize) = (Transform.Position, camera!.HalfHeight);
        for (var share = 0f; share < 1; share += GameTime.Unscaled.Delta / _secondsToMakeRoom)
        {
            var eased = share * share * (3 - 2 * share);
            Transform.Position = Vector3.Lerp(from, to, eased);
            camera.HalfHeight = float.Lerp(fromSize, toSize, eased);
            yield return null;
        }
        Transform.Position = to;
        camera.HalfHeight = toSize;
    }

    /// <summary>Without an animation, the camera is there at once.</summary>
    private IEnumerator Slide(ITweenClipData? clipData, Vector3 from, Vector3 to)
    {
        _makingRoom?.Stop();
        if (clipData is null)
            yield break;
        Transform.Position = from;
        PlayPositionTweenClip(clipData, from, to, () => _movement = null);
        while (_movement is not null)
            yield return null;
    }

    private void Play<T>(ITweenClipData? clipData, Action? onComplete, Action<T> setValues) where T : class
    {
        if (clipData is null)
            return;
        var clip = clipData.CreateTweenClip(Transform);
        if (clip.GetValueObject<T>() is { } values)
            setValues(values);
        else
            Log.Warning($"Tween clip {clipData} don't have value object {typeof(T).Name}");
        _movement = clip.CreateTween().OnComplete(() => onComplete?.Invoke());
        _movement.Play(0);
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() => (main, camera) = (null, null));

    /// <summary>How much of the world a screen of some shape shows across.</summary>
    public record struct CameraAspectWidth(float AspectResolution, float TargetObjectWidth);
}
