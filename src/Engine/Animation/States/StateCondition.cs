namespace Engine.Animation;

/// <summary>Compares a parameter with a number; triggers and switches count as 1 when set.</summary>
public sealed class StateCondition
{
    public string Parameter { get; set; } = "";

    public StateComparison Comparison { get; set; } = StateComparison.Equal;

    public float Value { get; set; } = 1;
}
