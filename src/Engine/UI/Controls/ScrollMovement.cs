namespace Engine.UI;

public enum ScrollMovement
{
    /// <summary>Content can be pulled a little beyond its ends and springs back.</summary>
    Elastic,

    /// <summary>Content stops at its ends.</summary>
    Clamped,

    /// <summary>Content goes anywhere.</summary>
    Free,
}
