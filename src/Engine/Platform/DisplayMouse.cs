using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The mouse as a Linux display records it: each event with its place, in order, however long nobody looked. Fingers and displays that record nothing
/// are left to the window library.
/// </summary>
internal sealed unsafe partial class DisplayMouse : IWindowMouse, IDisposable
{
    /// <summary>So long after a recorded event the window library may still tell of the same.</summary>
    private const double SecondsOfEcho = 0.1;

    private const int AllClients = 3;
    private const int MostButtons = 255;
    private const int SizeOfEvent = 192;

    /// <summary>Where a record begins that is an event.</summary>
    private const int FromDisplay = 0;

    private static readonly List<Event> Heard = [];

    private readonly InputQueue _queue;
    private readonly PolledMouse _library;
    private readonly nint _asks;
    private readonly nint _listens;
    private readonly nuint _recording;
    private readonly byte[] _buttons = new byte[MostButtons];
    private double _heardAt;
    private bool _wasInside;
    private bool _wasFocused;

    private DisplayMouse(InputQueue queue, nint asks, nint listens, nuint recording) =>
        (_queue, _library, _asks, _listens, _recording) = (queue, new PolledMouse(queue), asks, listens, recording);

    private enum EventKind : byte
    {
        Press = 4,
        Release = 5,
        Move = 6,
    }

    /// <summary>None where no display records.</summary>
    public static IWindowMouse? Watch(InputQueue queue)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        try
        {
            var (asks, listens) = (XOpenDisplay(0), XOpenDisplay(0));
            if (asks == 0 || listens == 0 || XRecordQueryVersion(asks, out _, out _) == 0)
                return null;
            var range = XRecordAllocRange();
            (range->FirstEvent, range->LastEvent) = ((byte)EventKind.Press, (byte)EventKind.Move);
            nuint clients = AllClients;
            var context = XRecordCreateContext(asks, 0, &clients, 1, &range, 1);
            XSync(asks, 0);
            return context != 0 && XRecordEnableContextAsync(listens, context, &Hear, 0) != 0 ? new DisplayMouse(queue, asks, listens, context) : null;
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    public void Collect()
    {
        Heard.Clear();
        Listen();
        var (isInside, isFocused) = (Raylib.IsCursorOnScreen(), Raylib.IsWindowFocused());
        if (Heard.Count > 0)
        {
            _heardAt = GameTime.SinceStart;
            var corner = Raylib.GetWindowPosition();
            // A click may be over, and the pointer out of the window, before anybody looked. Where it still is at the window's place, another window lies above.
            var wasClick = _wasInside && !IsWithin(PlaceOf(Heard[^1], corner));
            foreach (var what in Heard)
                Tell(what, PlaceOf(what, corner), isInside || wasClick);
        }
        if (_wasFocused && !isFocused)
            _queue.LoseMouse();
        (_wasInside, _wasFocused) = (isInside, isFocused);
        if (GameTime.SinceStart - _heardAt > SecondsOfEcho)
            _library.Collect();
    }

    /// <summary>A display goes on recording for whoever no longer reads, and as long as it records it doesn't answer them: closing would wait for ever.</summary>
    public void Dispose()
    {
        XRecordDisableContext(_asks, _recording);
        XSync(_asks, 0);
        XCloseDisplay(_listens);
        XCloseDisplay(_asks);
    }

    /// <summary>Records are heard while the connection is asked for events. Those that come unasked, such as of another keyboard, would stop up the records.</summary>
    private void Listen()
    {
        var unasked = stackalloc byte[SizeOfEvent];
        while (XPending(_listens) > 0)
            XNextEvent(_listens, unasked);
    }

    private static Vector2 PlaceOf(Event what, Vector2 corner) => new Vector2(what.X, what.Y) - corner;

    private static bool IsWithin(Vector2 point) => point.X >= 0 && point.Y >= 0 && point.X < Screen.Size.X && point.Y < Screen.Size.Y;

    /// <summary>The display tells of all windows. A press counts where the pointer is over this one, and what follows it wherever it goes.</summary>
    private void Tell(Event what, Vector2 point, bool isInside)
    {
        var place = WindowPoint.FromTop(point);
        isInside &= IsWithin(point);
        if (what.Kind == EventKind.Move)
        {
            if (isInside || _queue.IsPressed(MouseButton.Left))
                _queue.Move(place);
            return;
        }
        // The display records the buttons as they are built, also those of players who swapped them.
        XGetPointerMapping(_asks, ref _buttons[0], MostButtons);
        var number = _buttons[what.Button - 1];
        if (number is >= 1 and <= 3)
        {
            var button = number switch { 1 => MouseButton.Left, 2 => MouseButton.Middle, _ => MouseButton.Right };
            if (what.Kind == EventKind.Release)
                _queue.Release(button, place);
            else if (isInside)
                _queue.Press(button, place);
        }
        else if (isInside && what.Kind == EventKind.Press)
        {
            _queue.Turn(number switch { 4 => Vector2.UnitY, 5 => -Vector2.UnitY, 6 => Vector2.UnitX, 7 => -Vector2.UnitX, _ => Vector2.Zero });
        }
    }

    [UnmanagedCallersOnly]
    private static void Hear(nint closure, Record* record)
    {
        if (record->Category == FromDisplay && record->Data is not null)
            Heard.Add(*record->Data);
        XRecordFreeData(record);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discards);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, byte* what);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetPointerMapping(nint display, ref byte buttons, int count);

    [LibraryImport("libXtst.so.6")]
    private static partial int XRecordQueryVersion(nint display, out int major, out int minor);

    [LibraryImport("libXtst.so.6")]
    private static partial Range* XRecordAllocRange();

    [LibraryImport("libXtst.so.6")]
    private static partial nuint XRecordCreateContext(nint display, int flags, nuint* clients, int clientCount, Range** ranges, int rangeCount);

    [LibraryImport("libXtst.so.6")]
    private static partial int XRecordEnableContextAsync(nint display, nuint context, delegate* unmanaged<nint, Record*, void> callback, nint closure);

    [LibraryImport("libXtst.so.6")]
    private static partial int XRecordDisableContext(nint display, nuint context);

    [LibraryImport("libXtst.so.6")]
    private static partial void XRecordFreeData(Record* record);

    /// <summary>What is to be recorded; here, what devices do.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct Range
    {
        [FieldOffset(18)] public byte FirstEvent;
        [FieldOffset(19)] public byte LastEvent;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct Record
    {
        [FieldOffset(24)] public int Category;
        [FieldOffset(32)] public Event* Data;
    }

    /// <summary>As it travels from the display, with its place on the whole of it.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct Event
    {
        [FieldOffset(0)] public EventKind Kind;
        [FieldOffset(1)] public byte Button;
        [FieldOffset(20)] public short X;
        [FieldOffset(22)] public short Y;
    }
}
