using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Scales its object by the screen's shape at chosen moments.</summary>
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
