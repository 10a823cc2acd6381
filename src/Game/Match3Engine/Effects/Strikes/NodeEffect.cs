/*
 * Gives a strike a curved flight based on ranges for speed, offset distance and offset angle.
 * Several other flights derive from it, so a change to its movement or set-up can reach them as
 * well.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A flight in a curve.</summary>
public class NodeEffect : StrikeEffect
{
    [Authored] public FloatRange speed = new(0);
    [Authored] public FloatRange offsetDistace = new(0);
    [Authored] public FloatRange offsetAngle = new(0);
    [Authored] private Trail? _trail = null;
    protected float _time = 1;

    /// <summary>
    /// Differs from the authored range only by its capital letter: this is a single value, and only
    /// NodeEffect can set it.
    /// </summary>
    public float Speed { get; private set; }

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();

    public override void Initialize() => throw new NotImplementedException();

    public override void SetTarget(Vector3 target) => throw new NotImplementedException();
}
