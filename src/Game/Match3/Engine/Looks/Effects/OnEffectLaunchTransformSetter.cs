namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Puts its object in place whenever an effect is launched.</summary>
public sealed class OnEffectLaunchTransformSetter : Component
{
    [Authored] private IEffect _effect = null!;
    [Authored] private Vector3 _localPosition = default;
    [Authored] private Vector3 _localRotation = default;
    [Authored] private Vector3 _localScale = Vector3.One;

    protected override void OnWake() => _effect.OnLaunch += SetTransform;

    protected override void OnDestroy() => _effect.OnLaunch -= SetTransform;

    private void SetTransform()
    {
        Transform.LocalPosition = _localPosition;
        Transform.LocalRotation = _localRotation;
        Transform.LocalScale = _localScale;
    }
}
