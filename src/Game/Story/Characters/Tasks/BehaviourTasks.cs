using Engine.Graphs;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Something that people do by themselves. Acts on the person whose graph it is.</summary>
public abstract class CharacterBehaviourTask : ActionTask
{
    protected ICharacter Character => RequireAgent<ICharacter>();
}

public sealed class WaitRandomTime : ActionTask
{
    private float _seconds;

    public float Min { get; init; } = 1;

    public float Max { get; init; } = 1;

    protected override void OnExecute() => _seconds = Randomness.Looks.Range(Min, Max);

    protected override void OnUpdate()
    {
        if (ElapsedTime >= _seconds)
            EndAction();
    }
}

/// <summary>Strolls to one of the places that are open to them.</summary>
public sealed class CharacterBehaviourSetRandomTarget : CharacterBehaviourTask
{
    protected override void OnExecute() => Character.CharacterMover.SetRandomTarget();

    protected override void OnUpdate()
    {
        if (Character.CharacterMover.IsPathDone)
            EndAction();
    }
}

public sealed class CharacterBehaviourShowAnimation : CharacterBehaviourTask
{
    private float _seconds;

    public string SelectedAnimation { get; init; } = "";

    public bool WaitAnimationIsFinish { get; init; } = true;

    protected override void OnExecute()
    {
        var animation = Character.Animation;
        animation.PlayAnimation(SelectedAnimation);
        _seconds = WaitAnimationIsFinish ? animation.GetLength(SelectedAnimation) : 0;
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= _seconds)
            EndAction();
    }
}
