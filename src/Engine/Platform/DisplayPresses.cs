using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Counts how often the left mouse button went down on Linux, by a connection of its own to the display.</summary>
internal sealed unsafe partial class DisplayPresses
{
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;
    private const int LeftButton = 1;

    /// <summary>Where the event's data name the button.</summary>
    private const int ButtonOffset = 56;

    private readonly nint _display;
    private int _count;

    private DisplayPresses(nint display) => _display = display;

    /// <summary>None where there is no such display.</summary>
    public static DisplayPresses? Watch()
    {
        try
        {
            var display = XOpenDisplay(0);
            var (major, minor) = (2, 0);
            if (display == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
                return null;
            var bits = 1 << RawButtonPress;
            var mask = new EventMask { DeviceId = AllMasterDevices, Length = sizeof(int), Bits = &bits };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            XFlush(display);
            return new DisplayPresses(display);
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    /// <summary>All presses until now, wherever they were.</summary>
    public int Count()
    {
        Event what;
        while (XPending(_display) > 0)
        {
            XNextEvent(_display, &what);
            if (what.Type != GenericEvent || XGetEventData(_display, &what) == 0)
                continue;
            if (what.ExtensionType == RawButtonPress && *(int*)(what.Data + ButtonOffset) == LeftButton)
                _count++;
            XFreeEventData(_display, &what);
        }
        return _count;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* what);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* what);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* what);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);

    private struct EventMask
    {
        public int DeviceId;
        public int Length;
        public int* Bits;
    }

    /// <summary>As large as any event of the display, with what an event of an extension says.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int ExtensionType;
        [FieldOffset(48)] public byte* Data;
    }
}
