namespace Engine;

/// <summary>One finger, or the mouse, in this frame. A press is reported as one of the two, never as both.</summary>
/// <param name="IsLost">It went up, but nobody let go: the press must come to nothing.</param>
public record struct PointerState(int Id, Vector2 Position, bool IsDown, bool WentDown, bool WentUp, bool IsLost = false);
