namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Flies straight to a place beside its target. Unless that is the target itself, it stays there until it is killed.</summary>
public sealed class OwlEffect : StrikeEffect
{
    [Authored] public FloatRange speed = new(0);
    [Authored] public Vector3 offset = default;
    private float _speed;

    public override void Initialize()
    {
        _speed = speed.Lerp(Chance.NextFloat());
        base.Initialize();
    }

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) =>
        currentPosition.MoveTowards(targetPosition + offset, _speed * TimeAssistant.DeltaTime);
}
