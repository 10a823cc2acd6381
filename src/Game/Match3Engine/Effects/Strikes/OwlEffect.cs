/*
 * Flies straight, with a speed range and an authored offset from the target.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Flies straight to a place beside its target.</summary>
public sealed class OwlEffect : StrikeEffect
{
    [Authored] public FloatRange speed = new(0);
    /// <summary>
    /// A separate member from the inherited Offset property, which differs only in its capital
    /// letter.
    /// </summary>
    [Authored] public Vector3 offset = default;

    public override void Initialize() => throw new NotImplementedException();

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();
}
