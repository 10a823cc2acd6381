namespace Engine;

/// <summary>
/// What mouse and keyboard did, in its order. Hands are quicker than frames: of a press, a way and a release that fall into one, each gets a frame to
/// itself, so that whoever looks once a frame misses none.
/// </summary>
internal class InputQueue : IInputSource
{
    /// <summary>Whoever clicks faster than a slow computer draws is impatient, and must not see it go on clicking when they have stopped.</summary>
    private const int MostPressesWaiting = 4;

    private const Key FirstOfKeypad = (Key)320;

    private readonly Queue<Deed> _deeds = [];
    private readonly HashSet<MouseButton> _pressed = [];
    private readonly HashSet<MouseButton> _held = [];
    private readonly HashSet<Key> _keysHeld = [];
    private readonly HashSet<Key> _keysStruck = [];
    private readonly HashSet<Key> _keysLetGo = [];
    private Vector2 _placeBefore;
    private int _pressesWaiting;
    private bool _hasCommand;
    private bool _isFull;

    private enum DeedKind
    {
        Move,
        Press,
        Release,
        Lose,
        Turn,
        Strike,
        LetGo,
        Type,
    }

    public bool HasMouse => true;

    public Vector2 MousePosition { get; private set; }

    public bool IsMouseLost { get; private set; }

    public Vector2 Wheel { get; private set; }

    public string TypedText { get; private set; } = "";

    public virtual IReadOnlyList<Touch> Touches => [];

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Where the mouse was when it was last heard of.</summary>
    public Vector2 LatestPlace { get; private set; }

    public bool IsHeld(MouseButton button) => _held.Contains(button);

    public bool IsHeld(Key key) => _keysHeld.Contains(key);

    public bool WasStruck(Key key) => _keysStruck.Contains(key);

    /// <summary>Whether the button was down when it was last heard of.</summary>
    public bool IsPressed(MouseButton button) => _pressed.Contains(button);

    /// <summary>Whether the key writes a character when it is struck.</summary>
    public static bool Prints(Key key) => key is < Key.Escape or >= FirstOfKeypad and < Key.KeypadEnter;

    public void Move(Vector2 place)
    {
        if (place == LatestPlace)
            return;
        LatestPlace = place;
        _deeds.Enqueue(new Deed(DeedKind.Move, Amount: place));
    }

    public void Press(MouseButton button, Vector2 place)
    {
        if (_pressesWaiting == MostPressesWaiting || !_pressed.Add(button))
            return;
        _pressesWaiting++;
        Move(place);
        _deeds.Enqueue(new Deed(DeedKind.Press, (int)button));
    }

    public void Release(MouseButton button, Vector2 place)
    {
        if (!_pressed.Remove(button))
            return;
        Move(place);
        _deeds.Enqueue(new Deed(DeedKind.Release, (int)button));
    }

    /// <summary>The window hears no more of the buttons that are down. Nobody let go of them.</summary>
    public void LoseMouse()
    {
        if (_pressed.Count > 0)
            _deeds.Enqueue(new Deed(DeedKind.Lose));
        _pressed.Clear();
    }

    public void Turn(Vector2 notches)
    {
        if (notches != Vector2.Zero)
            _deeds.Enqueue(new Deed(DeedKind.Turn, Amount: notches));
    }

    public void Strike(Key key) => _deeds.Enqueue(new Deed(DeedKind.Strike, (int)key));

    public void LetGo(Key key) => _deeds.Enqueue(new Deed(DeedKind.LetGo, (int)key));

    public void Type(string text) => _deeds.Enqueue(new Deed(DeedKind.Type, Text: text));

    public virtual void BeginFrame()
    {
        _placeBefore = MousePosition;
        (Wheel, TypedText, IsMouseLost, _hasCommand, _isFull) = (Vector2.Zero, "", false, false, false);
        _keysHeld.ExceptWith(_keysLetGo);
        _keysLetGo.Clear();
        _keysStruck.Clear();
        while (!_isFull && _deeds.TryPeek(out var deed) && Fits(deed))
            Take(_deeds.Dequeue());
    }

    /// <summary>Whether the frame can tell of this beside what it has already.</summary>
    private bool Fits(Deed deed) => deed.Kind switch
    {
        DeedKind.Release => MousePosition == _placeBefore,
        DeedKind.Strike => !_hasCommand && !_keysStruck.Contains((Key)deed.Code) && !(IsCommand((Key)deed.Code) && (_keysStruck.Any(Prints) || TypedText.Length > 0)),
        DeedKind.Type => !_hasCommand,
        _ => true,
    };

    private void Take(Deed deed)
    {
        var (button, key) = ((MouseButton)deed.Code, (Key)deed.Code);
        switch (deed.Kind)
        {
            case DeedKind.Move:
                MousePosition = deed.Amount;
                break;
            case DeedKind.Press:
                _pressesWaiting--;
                _isFull = _held.Add(button);
                break;
            case DeedKind.Release:
                _isFull = _held.Remove(button);
                break;
            case DeedKind.Lose:
                _held.Clear();
                _isFull = IsMouseLost = true;
                break;
            case DeedKind.Turn:
                Wheel += deed.Amount;
                break;
            case DeedKind.Strike:
                _keysHeld.Add(key);
                _keysStruck.Add(key);
                _hasCommand = IsCommand(key);
                break;
            case DeedKind.LetGo:
                // A key struck for less than a frame is held for one.
                if (_keysStruck.Contains(key))
                    _keysLetGo.Add(key);
                else
                    _keysHeld.Remove(key);
                break;
            case DeedKind.Type:
                TypedText += deed.Text;
                break;
        }
    }

    /// <summary>Letters may come together, but what moves, erases or ends must know what was written before it.</summary>
    private static bool IsCommand(Key key) => !Prints(key) && key < Key.LeftShift;

    private readonly record struct Deed(DeedKind Kind, int Code = 0, Vector2 Amount = default, string Text = "");
}
