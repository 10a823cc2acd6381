/*
 * Lets code aim an authored tween at run time, by writing one place into three separate value
 * references through SetEnd.
 */
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a flight ends, axis by axis.</summary>
public class TweenStrikeValueObject : DurationValueObject
{
    [Authored] private ValueReference<float> _toX = null!;
    [Authored] private ValueReference<float> _toY = null!;
    [Authored] private ValueReference<float> _toZ = null!;

    public void SetEnd(Vector3 place) => (_toX.Value, _toY.Value, _toZ.Value) = (place.X, place.Y, place.Z);
}
