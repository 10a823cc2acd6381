using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The mouse as the window library knows it: how it stands at each look, but not what it did since the last one.</summary>
internal sealed partial class PolledMouse(InputQueue queue) : IWindowMouse
{
    private const int MacHardware = 1;
    private const int MacLeftButtonDown = 1;

    /// <summary>So long the window may take to hear of a press that the system has counted.</summary>
    private const double SecondsToHear = 0.016;

    private static readonly MouseButton[] Buttons = Enum.GetValues<MouseButton>();

    private bool _wasFocused;
    private uint _counted = CountPresses();
    private uint _heard = CountPresses();
    private double _nextCount;

    public void Collect()
    {
        var place = WindowPoint.FromTop(Raylib.GetMousePosition());
        var isFocused = Raylib.IsWindowFocused();
        if (_wasFocused && !isFocused)
            queue.LoseMouse();
        _wasFocused = isFocused;
        foreach (var button in Buttons)
        {
            var isDown = Raylib.IsMouseButtonDown((Raylib_cs.MouseButton)button);
            if (isDown == queue.IsPressed(button))
                continue;
            if (isDown)
                queue.Press(button, place);
            else
                queue.Release(button, place);
            if (button == MouseButton.Left && queue.IsPressed(button))
                _heard++;
        }
        queue.Move(place);
        queue.Turn(Raylib.GetMouseWheelMoveV());
        FindForgottenPress(place);
    }

    /// <summary>A press whose release came with the same look is known only to the system. What it counted a while ago and nobody heard of yet, nobody will.</summary>
    private void FindForgottenPress(Vector2 place)
    {
        if (GameTime.SinceStart < _nextCount)
            return;
        _nextCount = GameTime.SinceStart + SecondsToHear;
        if (!Raylib.IsWindowFocused() || !Raylib.IsCursorOnScreen())
        {
            _heard = CountPresses();
        }
        else if (_heard < _counted)
        {
            queue.Press(MouseButton.Left, place);
            queue.Release(MouseButton.Left, place);
        }
        _heard = Math.Max(_heard, _counted);
        _counted = CountPresses();
    }

    /// <summary>All since the computer started, in any window. Only macOS needs to be asked: other systems tell of each press by themselves.</summary>
    private static uint CountPresses() => OperatingSystem.IsMacOS() ? MacCount(MacHardware, MacLeftButtonDown) : 0;

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint MacCount(int source, uint kind);
}
