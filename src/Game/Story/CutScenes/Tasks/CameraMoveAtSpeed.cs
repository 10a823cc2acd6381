using Engine.Animation;
using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Lets a camera glide to a place.</summary>
public sealed class CameraMoveAtSpeed : CameraActionTask
{
    private const float DISTANCE_OFFSET = 0.01f;

    public TaskParameter<Vector2> TargetPositionVector2 { get; init; } = new();

    /// <summary>Units of the world a second.</summary>
    public TaskParameter<float> Speed { get; init; } = new() { Value = 1 };

    protected override void OnExecute()
    {
        var camera = RequireAgent<Camera>().Transform;
        var target = new Vector3(TargetPositionVector2.Get(Blackboard), camera.Position.Z);
        var distance = Vector3.Distance(camera.Position, target);
        var speed = Speed.Get(Blackboard);
        if (distance > DISTANCE_OFFSET && speed > float.Epsilon)
        {
            Play(camera.MoveTo(target, distance / speed));
            return;
        }
        if (distance > DISTANCE_OFFSET)
            Log.Warning($"Speed value {speed} is less then float.Epsilon");
        EndAction();
    }
}
