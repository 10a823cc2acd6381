/*
 * Describes a flight in two stages, a rise with a height and duration and then a strike with its
 * own duration, each with its own transform speed. It overrides SetTarget for a point only; the
 * overload for a Transform comes unchanged from StrikeEffect.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A picture that rises first and then flies to its target.</summary>
public sealed class ResourceImageStrikeEffect : NodeEffect
{
    [Authored] private Vector3 _startPositionOffset = default;
    [Authored] private Vector3 _imageScale = default;
    [Authored] private float _showScoreHeight = 0;
    [Authored] private float _showScoreDuration = 0;
    [Authored] private float _strikeDuration = 0;
    [Authored] private float _strikeTransformSpeed = 0;
    [Authored] private float _showScoreTransformSpeed = 0;

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();

    public override void SetTarget(Vector3 target) => throw new NotImplementedException();
}
