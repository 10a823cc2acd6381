namespace Engine.Animation;

/// <summary>States that each play a clip, and the conditions that lead from one to another.</summary>
public sealed class StateMachine : DataAsset
{
    /// <summary>The first one begins.</summary>
    public List<MachineState> States { get; set; } = [];

    public List<StateTransition> Transitions { get; set; } = [];

    public MachineState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name)
                return state;
        return null;
    }
}
