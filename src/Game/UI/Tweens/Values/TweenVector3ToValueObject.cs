namespace Orvat.Framework.OrvatTween.ValueObjects;

public class TweenVector3ToValueObject : ValueObject
{
    [Authored] private ValueReference<Vector3> _to = null!;

    public Vector3 To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}
