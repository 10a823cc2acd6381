/*
 * Drives scale, a property and alpha by one curve each, updated per frame. Scale and property have
 * a power beside their curve. Duration and powers start at 0 and curves at null, so the wave's
 * shape comes from authored values.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets a picture pulse and bend what lies behind it.</summary>
public sealed class DisplacementWave : Component
{
    [Authored] private float _duration = 0;
    [Authored] private Curve? _scaleProgress = null;
    [Authored] private Vector3 _scalePower = default;
    [Authored] private Curve? _propertyProgress = null;
    [Authored] private float _propertyPower = 0;
    [Authored] private Curve? _alphaProgress = null;
    [Authored] private bool _isLoop = false;

    protected override void OnEnable() => throw new NotImplementedException();

    protected override void OnUpdate() => throw new NotImplementedException();
}
