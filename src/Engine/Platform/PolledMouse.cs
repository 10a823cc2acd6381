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
    private uint _counted;
    private uint _heard;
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
            if (isDown && button == MouseButton.Left)
                _heard++;
        }
        queue.Move(place);
        queue.Turn(Raylib.GetMouseWheelMoveV());
        if (OperatingSystem.IsMacOS())
            FindForgottenPress(place);
    }

    /// <summary>A press whose release came with the same look is known only to the system. What it counted a while ago and nobody heard of yet, nobody will.</summary>
    private void FindForgottenPress(Vector2 place)
    {
        if (GameTime.SinceStart < _nextCount)
            return;
        _nextCount = GameTime.SinceStart + SecondsToHear;
        if (_heard < _counted && Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen())
        {
            queue.Press(MouseButton.Left, place);
            queue.Release(MouseButton.Left, place);
        }
        _heard = _counted;
        _counted = MacCount(MacHardware, MacLeftButtonDown);
    }

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics", EntryPoint = "CGEventSourceCounterForEventType")]
    private static partial uint MacCount(int source, uint kind);
}
