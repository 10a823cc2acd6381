namespace Engine.Animation;

/// <summary>Leads on when all its conditions hold and, if asked for, the state's clip is over.</summary>
public sealed class StateTransition
{
    /// <summary>The state that is left; empty for any.</summary>
    public string From { get; set; } = "";

    public string To { get; set; } = "";

    public bool WaitsForEnd { get; set; }

    /// <summary>Seconds during which the transition counts as running, and a figure goes over from one pose to the other.</summary>
    public float Duration { get; set; }

    public List<StateCondition> Conditions { get; set; } = [];
}
