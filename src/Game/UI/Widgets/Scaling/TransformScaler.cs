using System.Diagnostics.CodeAnalysis;
using Orvat.Framework.InputModule;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Scales its object by the screen's shape.</summary>
public sealed class TransformScaler : FrameworkBehaviour<IInput>
{
    [Inject] private IInput _inputModule = null!;

    [Authored] private Dictionary<float, Vector3>? _aspectScale = null;
    [Authored] private bool _interpolateScale = false;

    public void SetScale() => Transform.LocalScale = GetScale(AspectScale.ScreenAspect);

    public Vector3 GetScale(float aspect) =>
        _interpolateScale ? AspectScale.Interpolate(_aspectScale, aspect) : AspectScale.Find(_aspectScale, aspect);

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        SetScale();
        _inputModule.OnScreenResolutionChange += OnScreenResolutionChange;
        _inputModule.OnDeviceOrientationChange += OnDeviceOrientationChange;
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _inputModule.OnScreenResolutionChange -= OnScreenResolutionChange;
        _inputModule.OnDeviceOrientationChange -= OnDeviceOrientationChange;
    }

    private void OnScreenResolutionChange(int width, int height) => SetScale();

    private void OnDeviceOrientationChange(DeviceOrientation orientation) => SetScale();
}

/// <summary>The same at chosen moments, also where there is no input yet.</summary>
public sealed class TransformScalerWithoutInput : Component
{
    [Authored] private bool _playInStart = false;
    [Authored] private bool _playInAwake = false;
    [Authored] private bool _playInOnEnable = false;
    [Authored] private bool _isDebug = false;
    [Authored] private Dictionary<float, Vector3>? _aspectScale = null;

    public void SetScale()
    {
        var aspect = AspectScale.ScreenAspect;
        var scale = GetScale(aspect);
        if (_isDebug)
            Log.Error($"{SceneObject.Name}: aspect {aspect}, scale {scale}");
        Transform.LocalScale = scale;
    }

    public Vector3 GetScale(float aspect) => AspectScale.Find(_aspectScale, aspect);

    protected override void OnWake()
    {
        if (_playInAwake)
            SetScale();
    }

    protected override void OnEnable()
    {
        if (_playInOnEnable)
            SetScale();
    }

    protected override void OnStart()
    {
        if (_playInStart)
            SetScale();
    }
}

/// <summary>Makes its object as much smaller as a cut-out at the side makes the screen.</summary>
public sealed class SafeAreaScale : Component
{
    protected override void OnStart() => Transform.LocalScale = new Vector3(Screen.SafeArea.Width / Screen.Size.X);
}

/// <summary>Looks up how large something is on a screen of a given shape: the long side over the short one.</summary>
internal static class AspectScale
{
    public static float ScreenAspect => MathF.Max(Screen.Size.X, Screen.Size.Y) / MathF.Min(Screen.Size.X, Screen.Size.Y);

    /// <summary>The scale of the last entry that is not longer than the screen.</summary>
    public static Vector3 Find(IReadOnlyDictionary<float, Vector3>? scales, float aspect) =>
        IsUsable(scales) ? scales.Where(entry => entry.Key <= aspect).OrderBy(entry => entry.Key).Select(entry => entry.Value).LastOrDefault(Vector3.One) : Vector3.One;

    /// <summary>Between the two entries that are next to the screen's shape; beyond the ends the outermost one.</summary>
    public static Vector3 Interpolate(IReadOnlyDictionary<float, Vector3>? scales, float aspect)
    {
        if (!IsUsable(scales))
            return Vector3.One;
        var entries = scales.OrderBy(entry => entry.Key).ToArray();
        if (aspect <= entries[0].Key)
            return entries[0].Value;
        for (var i = 1; i < entries.Length; i++)
            if (aspect <= entries[i].Key)
                return Vector3.Lerp(entries[i - 1].Value, entries[i].Value, (aspect - entries[i - 1].Key) / (entries[i].Key - entries[i - 1].Key));
        return entries[^1].Value;
    }

    private static bool IsUsable([NotNullWhen(true)] IReadOnlyDictionary<float, Vector3>? scales)
    {
        if (scales is null)
            Log.Error("AspectScale is null");
        else if (scales.Count == 0)
            Log.Error("AspectScale is empty");
        return scales is { Count: > 0 };
    }
}
