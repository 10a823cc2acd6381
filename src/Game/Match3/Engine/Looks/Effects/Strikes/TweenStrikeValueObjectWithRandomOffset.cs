using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a flight ends and what it passes on the way.</summary>
public sealed class TweenStrikeValueObjectWithRandomOffset : TweenStrikeValueObject
{
    [Authored] private ValueReference<float> _offsetX = null!;
    [Authored] private ValueReference<float> _offsetY = null!;
    [Authored] private ValueReference<float> _offsetZ = null!;

    public void SetPassed(Vector3 place) => (_offsetX.Value, _offsetY.Value, _offsetZ.Value) = (place.X, place.Y, place.Z);
}
