namespace Engine;

/// <summary>
/// Input that code plays, for tests and headless runs. Each action runs the frames that it needs, so that it is over
/// when its call returns; positions are in pixels with y upwards.
/// </summary>
public sealed class ScriptedInput : IInputSource
{
    private readonly HashSet<Key> _keys = [];
    private readonly HashSet<MouseButton> _buttons = [];
    private readonly List<Touch> _touches = [];

    public bool HasMouse { get; set; } = true;

    public Vector2 MousePosition { get; set; }

    public Vector2 Wheel { get; private set; }

    public string TypedText { get; private set; } = "";

    public string Clipboard { get; set; } = "";

    public IReadOnlyList<Touch> Touches => _touches;

    /// <summary>Runs one frame; by default one of 1/60 s.</summary>
    public Action Step { get; set; } = static () => FrameLoop.Step(1 / 60f);

    public bool IsHeld(MouseButton button) => _buttons.Contains(button);

    public bool IsHeld(Key key) => _keys.Contains(key);

    public void Move(Vector2 point)
    {
        MousePosition = point;
        Step();
    }

    public void Down(Vector2 point, MouseButton button = MouseButton.Left)
    {
        _buttons.Add(button);
        Move(point);
    }

    public void Up(MouseButton button = MouseButton.Left)
    {
        _buttons.Remove(button);
        Step();
    }

    public void Tap(Vector2 point, MouseButton button = MouseButton.Left)
    {
        Down(point, button);
        Up(button);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Down(from);
        for (var i = 1; i <= frames; i++)
            Move(Vector2.Lerp(from, to, i / (float)frames));
        Up();
    }

    /// <summary>Presses a key for some frames, while others are held.</summary>
    public void Press(Key key, int frames = 1, params ReadOnlySpan<Key> held)
    {
        foreach (var other in held)
            _keys.Add(other);
        _keys.Add(key);
        for (var i = 0; i < frames; i++)
            Step();
        _keys.Clear();
        Step();
    }

    public void Scroll(Vector2 point, Vector2 notches)
    {
        Wheel = notches;
        Move(point);
        Wheel = default;
    }

    public void Type(string text)
    {
        TypedText = text;
        Step();
        TypedText = "";
    }

    /// <summary>Runs one frame with these fingers on the screen.</summary>
    public void Touch(params ReadOnlySpan<Touch> fingers)
    {
        _touches.Clear();
        _touches.AddRange(fingers);
        Step();
        _touches.Clear();
    }
}
