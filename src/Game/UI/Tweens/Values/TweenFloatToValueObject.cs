namespace Orvat.Framework.OrvatTween.ValueObjects;

public sealed class TweenFloatToValueObject : ValueObject
{
    [Authored] private ValueReference<float> _to = null!;

    public float To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}
