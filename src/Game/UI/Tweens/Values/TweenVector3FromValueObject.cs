namespace Orvat.Framework.OrvatTween.ValueObjects;

public sealed class TweenVector3FromValueObject : TweenVector3ToValueObject
{
    [Authored] private ValueReference<Vector3> _from = null!;

    public Vector3 From
    {
        get => _from.Value;
        set => _from.Value = value;
    }
}
