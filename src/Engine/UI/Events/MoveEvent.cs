namespace Engine.UI;

public sealed class MoveEvent : UIEvent
{
    /// <summary>The main direction: one part is -1 or 1, the other 0.</summary>
    public Vector2 Direction { get; set; }
}
