namespace Engine.Animation;

public sealed class MachineState
{
    public string Name { get; set; } = "";

    /// <summary>None for a state in which nothing moves.</summary>
    public AnimationClip? Clip { get; set; }

    /// <summary>What the object's figure of bones plays meanwhile.</summary>
    public string Animation { get; set; } = "";

    /// <summary>Whether that animation begins anew when it is over.</summary>
    public bool IsLooped { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>A parameter by which the speed is multiplied while the state plays.</summary>
    public string SpeedParameter { get; set; } = "";
}
