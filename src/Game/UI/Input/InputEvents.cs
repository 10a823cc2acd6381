using System.Collections;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Tracker;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Something was tapped.</summary>
public readonly record struct ClickBehavioralEvent : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        Events.Send(
            target, new PointerEvent(Input.MousePointerId), static (IPointerClick handler, PointerEvent what) => handler.OnPointerClick(what));
        yield return null;
    }
}

/// <summary>A finger went down outside the object that had the focus.</summary>
public readonly record struct OuterPressedBehavioralEvent : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<IFocused>()?.OuterPressed(new PointerEvent(Input.MousePointerId));
        yield return null;
    }
}

/// <summary>A finger went up outside the object that had the focus.</summary>
public readonly record struct OuterReleasedBehavioralEvent : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<IFocused>()?.OuterReleased(new PointerEvent(Input.MousePointerId));
        yield return null;
    }
}

/// <summary>The camera was dragged and glides to a place.</summary>
public readonly record struct MoveCameraEvent(Vector3 Position) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<DraggableCamera>()?.MoveTo(Position);
        yield return null;
    }
}

/// <summary>The camera was zoomed to a size.</summary>
public sealed record ScaleCameraEvent(float Value) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        if (target.Exists())
        {
            if (target.GetComponent<DraggableCamera>() is not { } camera)
                yield break;
            camera.UpdateCameraSize(Value);
        }
        yield return null;
    }
}
