using Engine.Animation;
using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Lets a camera fly to a place in a bow.</summary>
public sealed class ArcCameraMoveActionTask : CameraActionTask
{
    public TaskParameter<Vector2> TargetPosition { get; init; } = new();

    /// <summary>Where the middle of the bow lies, seen from half-way. The nearer it is, the rounder the bow.</summary>
    public Vector2 SlerpOffset { get; init; }

    public float Duration { get; init; } = 1;

    protected override void OnExecute()
    {
        var camera = RequireAgent<Camera>().Transform;
        var start = new Vector2(camera.Position.X, camera.Position.Y);
        var target = TargetPosition.Get(Blackboard);
        var centre = (start + target) / 2 + SlerpOffset;
        var share = 0f;
        Play(new FloatTween(() => share, Fly, 1, Duration) { Target = camera });

        void Fly(float value)
        {
            share = value;
            camera.Position = new Vector3(centre + Turn(start - centre, target - centre, value), camera.Position.Z);
        }
    }

    /// <summary>Between two arrows from the same point: the angle and the length each change evenly.</summary>
    private static Vector2 Turn(Vector2 from, Vector2 to, float share)
    {
        var angle = MathF.Atan2(from.Y, from.X);
        var turn = MathF.IEEERemainder(MathF.Atan2(to.Y, to.X) - angle, MathF.Tau);
        var (sin, cos) = MathF.SinCos(angle + turn * share);
        return new Vector2(cos, sin) * float.Lerp(from.Length(), to.Length(), share);
    }
}
