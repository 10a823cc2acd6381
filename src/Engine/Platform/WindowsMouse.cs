/*
 * Puts its own procedure in front of the window library's, so that mouse messages reach the input
 * queue one by one. Watch keeps the queue and the replaced procedure in static fields, since the
 * native callback has no instance; they serve one window at a time. While the library polls,
 * Windows calls Hear, which unpacks the message, lets Tell pass it to the queue and then hands it
 * to the library.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The mouse as Windows tells of it: each message has its place, and they come in order. It listens before the window library does.</summary>
internal sealed unsafe partial class WindowsMouse : IWindowMouse
{
    private const int Procedure = -4;
    private const float Notch = 120;

    private static InputQueue? _queue;
    private static nint _library;

    private enum Message : uint
    {
        FocusLost = 0x08,
        Moved = 0x200,
        LeftDown = 0x201,
        LeftUp = 0x202,
        RightDown = 0x204,
        RightUp = 0x205,
        MiddleDown = 0x207,
        MiddleUp = 0x208,
        Turned = 0x20A,
        TurnedSideways = 0x20E,
    }

    /// <summary>None on other systems.</summary>
    public static IWindowMouse? Watch(InputQueue queue)
    {
        if (!OperatingSystem.IsWindows())
            return null;
        // Must stand before the procedure is replaced, because Hear reads it at its first message.
        _queue = queue;
        // A pointer to a static method needs no delegate that would have to be kept alive. The
        // call returns the procedure that stood there before.
        _library = SetWindowValue((nint)Raylib.GetWindowHandle(), Procedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Hear);
        return new WindowsMouse();
    }

    /// <summary>The messages came while the window library looked for them.</summary>
    public void Collect()
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Hear(nint window, uint message, nint first, nint second)
    {
        // Both parameters pack signed 16-bit halves, and the casts to short keep the sign: an
        // upper half of 0xFF88 is -120 and gives -1 notch, and a place left of the window stays
        // negative.
        Tell(_queue!, (Message)message, (short)(first >> 16) / Notch, WindowPoint.FromTop(new Vector2((short)second, (short)(second >> 16))));
        // Known to Tell or not, the message goes on, and the library's result is the answer that
        // Windows gets.
        return CallProcedure(_library, window, message, first, second);
    }

    private static void Tell(InputQueue queue, Message message, float notches, Vector2 place)
    {
        switch (message)
        {
            case Message.FocusLost:
                queue.LoseMouse();
                break;
            case Message.Moved:
                queue.Move(place);
                break;
            case Message.LeftDown:
                queue.Press(MouseButton.Left, place);
                break;
            case Message.LeftUp:
                queue.Release(MouseButton.Left, place);
                break;
            case Message.RightDown:
                queue.Press(MouseButton.Right, place);
                break;
            case Message.RightUp:
                queue.Release(MouseButton.Right, place);
                break;
            case Message.MiddleDown:
                queue.Press(MouseButton.Middle, place);
                break;
            case Message.MiddleUp:
                queue.Release(MouseButton.Middle, place);
                break;
            case Message.Turned:
                queue.Turn(new Vector2(0, notches));
                break;
            case Message.TurnedSideways:
                // Windows counts a tilt to the right as positive; the queue gets it negated, so
                // 120 arrives as -1.
                queue.Turn(new Vector2(-notches, 0));
                break;
        }
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowValue(nint window, int index, nint value);

    /// <summary>
    /// The replaced procedure may be a handle instead of an address, so it must be called through
    /// this function.
    /// </summary>
    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallProcedure(nint procedure, nint window, uint message, nint first, nint second);
}
