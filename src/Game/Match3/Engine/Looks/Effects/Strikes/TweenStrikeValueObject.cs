using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a flight ends.</summary>
public class TweenStrikeValueObject : DurationValueObject
{
    [Authored] private ValueReference<float> _toX = null!;
    [Authored] private ValueReference<float> _toY = null!;
    [Authored] private ValueReference<float> _toZ = null!;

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
}
