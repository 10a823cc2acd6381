namespace Engine.Animation;

public sealed class MachineState
{
    public string Name { get; set; } = "";

    /// <summary>None for a state in which nothing moves.</summary>
    public AnimationClip? Clip { get; set; }

    public float Speed { get; set; } = 1;
}
