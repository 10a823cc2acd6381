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

    public float FromX
    {
        get => _fromX.Value;
        set => _fromX.Value = value;
    }

    public float FromY
    {
        get => _fromY.Value;
        set => _fromY.Value = value;
    }

    public float FromZ
    {
        get => _fromZ.Value;
        set => _fromZ.Value = value;
    }

    public float ToX
    {
        get => _toX.Value;
        set => _toX.Value = value;
    }

    public float ToY
    {
        get => _toY.Value;
        set => _toY.Value = value;
    }

    public float ToZ
    {
        get => _toZ.Value;
        set => _toZ.Value = value;
    }

    public void SetStart(Vector3 place) => (FromX, FromY, FromZ) = (place.X, place.Y, place.Z);

    public void SetEnd(Vector3 place) => (ToX, ToY, ToZ) = (place.X, place.Y, place.Z);
}
