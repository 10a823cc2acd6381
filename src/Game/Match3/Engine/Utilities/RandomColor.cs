namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives its picture one of several colours when it wakes.</summary>
public sealed class RandomColor : Component
{
    [Authored] private Color[] _colors = [];

    protected override void OnWake()
    {
        if (_colors.Length > 0 && GetComponent<SpriteRenderer>() is { } picture)
            picture.Color = _colors[Randomness.Looks.Next(_colors.Length)];
    }
}
