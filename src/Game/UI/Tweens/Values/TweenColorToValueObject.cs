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
