/*
 * Runs a trail object through points at an authored speed, in a loop if so set. SetPoints takes
 * the path, and the effect overrides OnUpdate in addition to the usual launch, stop and completion
 * steps. The trail object may be null until one is assigned.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A trail that runs through points.</summary>
public sealed class TrailEffect : IEffect
{
    [Authored] private SceneObject? _trailRenderer = null;
    [Authored] private bool _isLoop = false;
    [Authored] private float _speed = 0;

    public void SetPoints(IEnumerable<Vector3> points) => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override void Stop() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnUpdate() => throw new NotImplementedException();
}
