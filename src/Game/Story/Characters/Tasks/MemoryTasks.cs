using Engine.Graphs;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Remembers something, or forgets it. It outlives the graph.</summary>
public sealed class SetBooleanWithExitStatus : ActionTask
{
    public string BoolVariable { get; init; } = "";

    public bool SetTo { get; init; } = true;

    protected override void OnExecute()
    {
        Blackboard.Set(BoolVariable, SetTo);
        EndAction();
    }
}

/// <summary>They remember it.</summary>
public sealed class CheckBoolean : ConditionTask
{
    public string BoolVariable { get; init; } = "";

    protected override bool OnCheck() => Blackboard.TryGet<bool>(BoolVariable, out var isSet) && isSet;
}
