namespace Engine.UI;

/// <summary>Something that happens to an object of the interface. One object is used for many events.</summary>
public class UIEvent
{
    /// <summary>Set by a handler that wants the event to have no further effect.</summary>
    public bool IsUsed { get; set; }
}
