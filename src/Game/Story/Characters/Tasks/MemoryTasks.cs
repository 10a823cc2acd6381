using Engine.Graphs;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Remembers something, or forgets it. It outlives the graph.</summary>
public sealed class SetBooleanWithExitStatus : ActionTask
{
    public string BoolVariable { get; init; } = "";

    public BoolSetModes SetTo { get; init; } = BoolSetModes.True;

    public enum BoolSetModes
    {
        False = 0,
        True = 1,

        /// <summary>The other way round. Who has never heard of it remembers it then.</summary>
        Toggle = 2,
    }

    protected override void OnExecute()
    {
        Blackboard.Set(BoolVariable, SetTo == BoolSetModes.True || (SetTo == BoolSetModes.Toggle && !(Blackboard.TryGet<bool>(BoolVariable, out var isSet) && isSet)));
        EndAction();
    }
}

/// <summary>They remember it.</summary>
public sealed class CheckBoolean : ConditionTask
{
    public string BoolVariable { get; init; } = "";

    protected override bool OnCheck() => Blackboard.TryGet<bool>(BoolVariable, out var isSet) && isSet;
}
