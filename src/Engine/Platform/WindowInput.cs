using Raylib_cs;

namespace Engine;

/// <summary>Mouse, fingers and keys of the window.</summary>
internal sealed class WindowInput : InputQueue, IDisposable
{
    private readonly List<Touch> _touches = [];
    private readonly Dictionary<int, Vector2> _fingers = [];
    private readonly HashSet<int> _seen = [];
    private readonly HashSet<Key> _keysDown = [];
    private readonly IWindowMouse _mouse;

    public WindowInput() => _mouse = WindowsMouse.Watch(this) ?? DisplayMouse.Watch(this) ?? new PolledMouse(this);

    public override IReadOnlyList<Touch> Touches => _touches;

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    /// <summary>Takes the window's events. Called several times a frame, because the window library knows only what is, not what was in between.</summary>
    public void Collect()
    {
        Raylib.PollInputEvents();
        _mouse.Collect();
        CollectKeys();
    }

    public void Dispose() => (_mouse as IDisposable)?.Dispose();

    public override void BeginFrame()
    {
        base.BeginFrame();
        ReadTouches();
    }

    /// <summary>Keys and letters come apart. A letter belongs to the key that prints one.</summary>
    private void CollectKeys()
    {
        for (var key = (Key)Raylib.GetKeyPressed(); key != Key.None; key = (Key)Raylib.GetKeyPressed())
        {
            _keysDown.Add(key);
            Strike(key);
            if (Prints(key))
                TypeNext();
        }
        while (TypeNext())
        {
        }
        foreach (var key in _keysDown)
            if (!Raylib.IsKeyDown((KeyboardKey)key) && _keysDown.Remove(key))
                LetGo(key);
    }

    private bool TypeNext()
    {
        var character = Raylib.GetCharPressed();
        if (character != 0)
            Type(char.ConvertFromUtf32(character));
        return character != 0;
    }

    private void ReadTouches()
    {
        _touches.Clear();
        _seen.Clear();
        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            var id = Raylib.GetTouchPointId(i);
            var at = WindowPoint.FromTop(Raylib.GetTouchPosition(i));
            // On a desktop the library reports the pressed mouse as a finger as well.
            if (id < 0 || (IsPressed(MouseButton.Left) && at == LatestPlace))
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
