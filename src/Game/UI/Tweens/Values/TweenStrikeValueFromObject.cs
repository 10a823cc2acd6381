namespace Orvat.Framework.OrvatTween.ValueObjects;

/// <summary>Both ends of a flight, axis by axis.</summary>
public sealed class TweenStrikeValueFromObject : ValueObject
{
    [Authored] private ValueReference<float> _fromX = null!;
    [Authored] private ValueReference<float> _fromY = null!;
    [Authored] private ValueReference<float> _fromZ = null!;
    [Authored] private ValueReference<float> _toX = null!;
    [Authored] private ValueReference<float> _toY = null!;
    [Authored] private ValueReference<float> _toZ = null!;

    public void SetStart(Vector3 place) => (_fromX.Value, _fromY.Value, _fromZ.Value) = (place.X, place.Y, place.Z);

    public void SetEnd(Vector3 place) => (_toX.Value, _toY.Value, _toZ.Value) = (place.X, place.Y, place.Z);
}
