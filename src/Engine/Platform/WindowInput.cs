using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Mouse, fingers and keys of the window.</summary>
internal sealed class WindowInput : IInputSource
{
    private readonly List<Touch> _touches = [];
    private readonly Dictionary<int, Vector2> _fingers = [];
    private readonly HashSet<int> _seen = [];
    private readonly StringBuilder _typed = new();
    private readonly bool[] _buttons = new bool[3];
    private readonly bool[] _wentDown = new bool[3];
    private readonly HashSet<int> _keysHeld = [];
    private readonly HashSet<int> _keysDown = [];
    private readonly Func<int>? _countPresses = MousePresses.Watch();
    private int _knownPresses;
    private int _seenPresses;
    private Vector2 _turned;

    public bool HasMouse => true;

    public Vector2 MousePosition { get; private set; }

    public Vector2 Wheel { get; private set; }

    public IReadOnlyList<Touch> Touches => _touches;

    public string TypedText { get; private set; } = "";

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public bool IsHeld(MouseButton button) => (int)button < _buttons.Length && _buttons[(int)button];

    public bool IsHeld(Key key) => Raylib.IsKeyDown((KeyboardKey)key) || _keysHeld.Contains((int)key);

    /// <summary>
    /// Takes the window's events. Called several times a frame, because the window library forgets a press whose release came
    /// with the same call; in a long frame that would lose taps.
    /// </summary>
    public void Collect()
    {
        Raylib.PollInputEvents();
        if (Raylib.IsMouseButtonPressed(0))
            _seenPresses++;
        for (var i = 0; i < _wentDown.Length; i++)
            _wentDown[i] |= Raylib.IsMouseButtonPressed((Raylib_cs.MouseButton)i);
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            _keysDown.Add(key);
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            _typed.Append(char.ConvertFromUtf32(character));
        _turned += Raylib.GetMouseWheelMoveV();
    }

    /// <summary>Hands over what was collected since the last frame.</summary>
    public void Read()
    {
        MousePosition = FromTop(Raylib.GetMousePosition());
        (Wheel, _turned) = (_turned, Vector2.Zero);
        FindForgottenPress();
        for (var i = 0; i < _buttons.Length; i++)
        {
            // A click shorter than a frame still counts for one.
            _buttons[i] = Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)i) || _wentDown[i];
            _wentDown[i] = false;
        }
        _keysHeld.Clear();
        _keysHeld.UnionWith(_keysDown);
        _keysDown.Clear();
        TypedText = _typed.Length == 0 ? "" : _typed.ToString();
        _typed.Clear();
        ReadTouches();
    }

    /// <summary>What was known a frame ago and is not seen yet never will be.</summary>
    private void FindForgottenPress()
    {
        if (_countPresses is null)
            return;
        if (!Raylib.IsWindowFocused() || !Raylib.IsCursorOnScreen())
            _seenPresses = _countPresses();
        else
            _wentDown[0] |= _knownPresses > _seenPresses;
        _seenPresses = Math.Max(_seenPresses, _knownPresses);
        _knownPresses = _countPresses();
    }

    private static Vector2 FromTop(Vector2 point)
    {
        var density = Raylib.GetWindowScaleDPI();
        return new Vector2(point.X * density.X, Screen.Size.Y - point.Y * density.Y);
    }

    private void ReadTouches()
    {
        _touches.Clear();
        _seen.Clear();
        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            var id = Raylib.GetTouchPointId(i);
            var at = FromTop(Raylib.GetTouchPosition(i));
            // On a desktop the library reports the pressed mouse as a finger as well.
            if (id < 0 || (_buttons[0] && at == MousePosition))
                continue;
            _seen.Add(id);
            var phase = !_fingers.TryGetValue(id, out var before) ? TouchPhase.Began : before == at ? TouchPhase.Stationary : TouchPhase.Moved;
            _touches.Add(new Touch(id, at, phase));
            _fingers[id] = at;
        }
        foreach (var (id, at) in _fingers)
            if (!_seen.Contains(id))
                _touches.Add(new Touch(id, at, TouchPhase.Ended));
        for (var i = 0; i < _touches.Count; i++)
            if (_touches[i].Phase == TouchPhase.Ended)
                _fingers.Remove(_touches[i].FingerId);
    }
}
