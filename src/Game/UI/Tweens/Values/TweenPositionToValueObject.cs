namespace Orvat.Framework.OrvatTween.ValueObjects;

/// <summary>A place, for animations that move along each axis in their own way.</summary>
public sealed class TweenPositionToValueObject : ValueObject
{
    [Authored] private ValueReference<float> _toX = null!;
    [Authored] private ValueReference<float> _toY = null!;
    [Authored] private ValueReference<float> _toZ = null!;

    public void SetPosition(Vector3 position) => (_toX.Value, _toY.Value, _toZ.Value) = (position.X, position.Y, position.Z);
}
