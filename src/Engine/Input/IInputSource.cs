namespace Engine;

/// <summary>
/// Where input comes from: the window, or a script. It tells only what is held now; <see cref="Input"/> reads it once
/// at the start of each frame and finds out what changed. A press shorter than a frame must be told for one frame.
/// </summary>
public interface IInputSource
{
    bool HasMouse { get; }

    /// <summary>Whether the buttons that are up since the last frame were not let go: the window lost them.</summary>
    bool IsMouseLost => false;

    /// <summary>In pixels of the drawing area, with y upwards from its lower left corner.</summary>
    Vector2 MousePosition { get; }

    /// <summary>Notches turned since the last frame: x to the right, y away from the player.</summary>
    Vector2 Wheel { get; }

    /// <summary>The fingers on the screen, and those that left it since the last frame.</summary>
    IReadOnlyList<Touch> Touches { get; }

    /// <summary>What was typed since the last frame.</summary>
    string TypedText { get; }

    string Clipboard { get; set; }

    bool IsHeld(MouseButton button);

    bool IsHeld(Key key);

    /// <summary>Whether the key went down since the last frame, though it may have been held in that one too.</summary>
    bool WasStruck(Key key) => false;

    /// <summary>Called once a frame, before anything is read.</summary>
    void BeginFrame()
    {
    }
}
