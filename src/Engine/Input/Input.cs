using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// What the player's hands do in this frame, read once at its start. One physical press appears as a touch or as the
/// mouse, never as both: while fingers are on the screen the mouse is left out of <see cref="Pointers"/>.
/// </summary>
public static class Input
{
    /// <summary>The id of the left mouse button's pointer; fingers count from 0.</summary>
    public const int MousePointerId = -1;

    private static readonly int ButtonCount = Enum.GetValues<MouseButton>().Length;
    private static readonly Key[] Keys = Enum.GetValues<Key>();
    private static readonly bool[] ButtonsNow = new bool[ButtonCount];
    private static readonly bool[] ButtonsBefore = new bool[ButtonCount];
    private static readonly bool[] KeysNow = new bool[(int)Key.RightSuper + 1];
    private static readonly bool[] KeysBefore = new bool[(int)Key.RightSuper + 1];
    private static readonly List<PointerState> CurrentPointers = [];
    private static readonly List<Touch> CurrentTouches = [];

    public static IInputSource Source { get; set; } = new NoInput();

    /// <summary>
    /// The global switch. While it is off no pointer event reaches anything, and presses and releases that happen
    /// meanwhile are lost. It does not count: the last to set it wins.
    /// </summary>
    public static bool IsEnabled { get; set; } = true;

    public static bool HasMouse => Source.HasMouse;

    /// <summary>In pixels of the drawing area, with y upwards from its lower left corner.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>Notches turned in this frame: x to the right, y away from the player.</summary>
    public static Vector2 Wheel { get; private set; }

    public static IReadOnlyList<Touch> Touches => CurrentTouches;

    /// <summary>The fingers that press the screen, or else the mouse with its left button.</summary>
    public static IReadOnlyList<PointerState> Pointers => CurrentPointers;

    /// <summary>The first finger or the mouse.</summary>
    public static PointerState Pointer => CurrentPointers.Count > 0 ? CurrentPointers[0] : new(MousePointerId, MousePosition, false, false, false);

    public static string TypedText { get; private set; } = "";

    public static bool IsHeld(MouseButton button) => ButtonsNow[(int)button];

    public static bool WentDown(MouseButton button) => ButtonsNow[(int)button] && !ButtonsBefore[(int)button];

    public static bool WentUp(MouseButton button) => !ButtonsNow[(int)button] && ButtonsBefore[(int)button];

    public static bool IsHeld(Key key) => KeysNow[(int)key];

    public static bool WentDown(Key key) => KeysNow[(int)key] && !KeysBefore[(int)key];

    public static bool WentUp(Key key) => !KeysNow[(int)key] && KeysBefore[(int)key];

    /// <summary>-1, 0 or 1 for "Horizontal" and "Vertical"; 0 or 1 for "Submit" and "Cancel".</summary>
    public static float GetAxis(string name)
    {
        var axis = InputAxis.Get(name);
        return (IsAnyHeld(axis.Positive) ? 1 : 0) - (IsAnyHeld(axis.Negative) ? 1 : 0);
    }

    /// <summary>Whether a key of the axis went down in this frame.</summary>
    public static bool AxisWentDown(string name)
    {
        var axis = InputAxis.Get(name);
        return HasAnyGoneDown(axis.Positive) || HasAnyGoneDown(axis.Negative);
    }

    internal static void BeginFrame()
    {
        var source = Source;
        MousePosition = source.MousePosition;
        Wheel = source.Wheel;
        TypedText = source.TypedText;
        Array.Copy(ButtonsNow, ButtonsBefore, ButtonCount);
        for (var i = 0; i < ButtonCount; i++)
            ButtonsNow[i] = source.IsHeld((MouseButton)i);
        Array.Copy(KeysNow, KeysBefore, KeysNow.Length);
        foreach (var key in Keys)
            KeysNow[(int)key] = source.IsHeld(key);
        ReadPointers(source);
    }

    private static void ReadPointers(IInputSource source)
    {
        CurrentTouches.Clear();
        CurrentPointers.Clear();
        for (var i = 0; i < source.Touches.Count; i++)
        {
            var touch = source.Touches[i];
            CurrentTouches.Add(touch);
            if (touch.Kind == TouchKind.Indirect)
                continue;
            var isOver = touch.Phase is TouchPhase.Ended or TouchPhase.Canceled;
            CurrentPointers.Add(new PointerState(touch.FingerId, touch.Position, !isOver, touch.Phase == TouchPhase.Began, isOver));
        }
        if (CurrentPointers.Count == 0 && source.HasMouse)
        {
            const MouseButton left = MouseButton.Left;
            CurrentPointers.Add(new PointerState(MousePointerId, MousePosition, IsHeld(left), WentDown(left), WentUp(left)));
        }
    }

    private static bool IsAnyHeld(Key[] keys)
    {
        foreach (var key in keys)
            if (IsHeld(key))
                return true;
        return false;
    }

    private static bool HasAnyGoneDown(Key[] keys)
    {
        foreach (var key in keys)
            if (WentDown(key))
                return true;
        return false;
    }

    [ModuleInitializer]
    internal static void RegisterReset() => RunOnce.BeforeFirstScene(static () =>
    {
        IsEnabled = true;
        MousePosition = default;
        Wheel = default;
        TypedText = "";
        Array.Clear(ButtonsNow);
        Array.Clear(ButtonsBefore);
        Array.Clear(KeysNow);
        Array.Clear(KeysBefore);
        CurrentPointers.Clear();
        CurrentTouches.Clear();
    });

    private sealed class NoInput : IInputSource
    {
        public bool HasMouse => false;
        public Vector2 MousePosition => default;
        public Vector2 Wheel => default;
        public IReadOnlyList<Touch> Touches => [];
        public string TypedText => "";
        public bool IsHeld(MouseButton button) => false;
        public bool IsHeld(Key key) => false;
    }
}
