namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Chooses something that they could use, and keeps a place there.</summary>
public sealed class SelectRandomInteractionObject : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        Character.TakePlace();
        EndAction();
    }
}

/// <summary>Walks there.</summary>
public sealed class MoveToInteractionTargetPoint : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        if (Character.Place?.Transform is { } place)
            Character.CharacterMover.SetTarget(place.Position);
    }

    protected override void OnUpdate()
    {
        if (Character.CharacterMover.IsPathDone)
            EndAction();
    }
}

/// <summary>Sits down, or does what else one does there.</summary>
public sealed class EnterToInteractionObject : CharacterBehaviourTask
{
    /// <summary>Who comes no nearer than this was led astray: no way leads there.</summary>
    private const float Near = 0.7f;

    protected override void OnExecute()
    {
        var character = Character;
        if (character.Place is { Transform: { } place } data)
        {
            if (Vector3.Distance(place.Position, character.SceneObject.Transform.Position) > Near)
            {
                character.LeavePlace();
            }
            else
            {
                character.CharacterMover.TeleportToPosition(place.Position);
                character.CharacterMover.RotateToPosition(data.Rotation);
                character.Animation.PlayAnimation(data.Animation);
            }
        }
        EndAction();
    }
}

public sealed class ExitFromInteractionObject : CharacterBehaviourTask
{
    protected override void OnExecute()
    {
        Character.LeavePlace();
        EndAction();
    }
}
