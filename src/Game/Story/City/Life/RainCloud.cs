using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A cloud that rains on what is below it. Its object is its shadow on the ground. Before a cut scene is over it does not set out.</summary>
public sealed class RainCloud : FrameworkBehaviour<ICutScenes>
{
    [Inject] private ICutScenes _cutScenes = null!;

    /// <summary>Half of the ground on which it rains.</summary>
    [Authored] private Vector2 _reach = new(1.2f, 0.8f);

    private ObjectPathMover? _way;

    public bool IsOver(Vector3 place)
    {
        var way = place - Transform.Position;
        return new Vector2(way.X / _reach.X, way.Y / _reach.Y).LengthSquared() < 1;
    }

    protected override void OnStart() => _way = GetComponent<ObjectPathMover>();

    protected override void OnUpdate()
    {
        if (_way is not { IsWaiting: true })
            return;
        if (_cutScenes.IsPlaying)
            _way.PauseMovement();
        else
            _way.ResumeMovement();
    }
}
