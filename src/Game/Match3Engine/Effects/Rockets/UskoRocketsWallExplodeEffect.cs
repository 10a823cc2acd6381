/*
 * Keeps a list of rockets for a side, where UskoM4LinearExplodeEffect keeps just one, together
 * with offsets from the centre of the explosion. It has no setting for a custom flight duration.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Three rockets side by side in each of some directions.</summary>
public sealed class UskoRocketsWallExplodeEffect : BaseRocketsExplodeEffect
{
    /// <summary>
    /// A side can appear once as a key, but the type does not limit the length of its list, so the
    /// number of rockets rests on the authored data.
    /// </summary>
    [Authored] private Dictionary<Side, List<RocketPart>> _rockets = [];
    [Authored] private int _maxCountSlotsForFlyRocket = 15;
    [Authored] private bool _isOverrideActionHit = true;
    [Authored] private Ease _ease = default;

    /// <summary>In place of the easing.</summary>
    [Authored] private Curve? _easeCurve = null;

    [Authored] private List<float> _offsetsOfRocketsFromExplosionCenter = [];

    public bool IsEaseCurve => _easeCurve is not null;

    public override bool IsOverrideActionHit => _isOverrideActionHit;

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
