namespace Orvat.Framework.OrvatTween.ValueObjects;

public sealed class TweenColorToValueObject : ValueObject
{
    [Authored] private ValueReference<Color> _to = null!;

    public Color To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}

public sealed class TweenFloatToValueObject : ValueObject
{
    [Authored] private ValueReference<float> _to = null!;

    public float To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}

/// <summary>A place, for animations that move along each axis in their own way.</summary>
public sealed class TweenPositionToValueObject : ValueObject
{
    [Authored] private ValueReference<float> _toX = null!;
    [Authored] private ValueReference<float> _toY = null!;
    [Authored] private ValueReference<float> _toZ = null!;

    public void SetPosition(Vector3 position) => (_toX.Value, _toY.Value, _toZ.Value) = (position.X, position.Y, position.Z);
}

public sealed class TweenVector3FromValueObject : TweenVector3ToValueObject
{
    [Authored] private ValueReference<Vector3> _from = null!;

    public Vector3 From
    {
        get => _from.Value;
        set => _from.Value = value;
    }
}

public class TweenVector3ToValueObject : ValueObject
{
    [Authored] private ValueReference<Vector3> _to = null!;

    public Vector3 To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}
