/*
 * Computes the position from the scaled clock instead of adding steps, so the path can't drift
 * away from home.
 */
using System.Numerics;
using Engine;

namespace Workbench.Gallery;

/// <summary>Flies figures of eight around where it was placed.</summary>
public sealed class Firefly : Component
{
    private Vector3 _home;

    [Authored]
    public Vector2 Reach { get; set; } = new(2, 0.6f);

    [Authored]
    public float Speed { get; set; } = 1.8f;

    protected override void OnWake() => _home = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        var turn = (float)GameTime.Scaled.Now * Speed;
        // Y swings twice as fast as X: at a turn of π/2, X is at full reach and Y back at 0.
        Transform.LocalPosition = _home + new Vector3(MathF.Sin(turn) * Reach.X, MathF.Sin(turn * 2) * Reach.Y, 0);
    }
}
