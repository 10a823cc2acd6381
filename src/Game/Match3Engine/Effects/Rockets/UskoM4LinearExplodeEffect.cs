/*
 * Maps a side to a single rocket and adds the flight settings: a slot limit, an easing or curve,
 * and a custom duration with its own switch. The hit and left-field events come from
 * BaseRocketsExplodeEffect.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A rocket in each of some directions.</summary>
public class UskoM4LinearExplodeEffect : BaseRocketsExplodeEffect
{
    [Authored] private Dictionary<Side, RocketPart> _rockets = [];
    [Authored] private int _maxCountSlotsForFlyRocket = 15;
    [Authored] private bool _isOverrideActionHit = true;
    [Authored] private Ease _ease = default;
    [Authored] private bool _useCustomRocketFlyDuration = false;
    [Authored] private float _customRocketFlyDuration = 0;

    /// <summary>In place of the easing.</summary>
    [Authored] private Curve? _easeCurve = null;

    public bool UseCustomRocketFlyDuration => _useCustomRocketFlyDuration;

    /// <summary>
    /// Derived from the reference itself, so no separate flag has to be kept in step with the
    /// curve.
    /// </summary>
    public bool IsEaseCurve => _easeCurve is not null;

    /// <summary>
    /// Replaces the fixed false of the base class with the authored flag, which starts as true.
    /// </summary>
    public override bool IsOverrideActionHit => _isOverrideActionHit;

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
