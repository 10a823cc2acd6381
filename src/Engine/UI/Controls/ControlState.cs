namespace Engine.UI;

public enum ControlState
{
    Normal,
    Hovered,

    /// <summary>It would get Enter, and the player uses the keys.</summary>
    Selected,
    Pressed,
    Disabled,
}
