using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a flight ends and what it passes on the way.</summary>
public sealed class TweenStrikeValueObjectWithRandomOffset : TweenStrikeValueObject
{
    [Authored] private ValueReference<float> _offsetX = null!;
    [Authored] private ValueReference<float> _offsetY = null!;
    [Authored] private ValueReference<float> _offsetZ = null!;

    public float OffsetX
    {
        get => _offsetX.Value;
        set => _offsetX.Value = value;
    }

    public float OffsetY
    {
        get => _offsetY.Value;
        set => _offsetY.Value = value;
    }

    public float OffsetZ
    {
        get => _offsetZ.Value;
        set => _offsetZ.Value = value;
    }
}
