using System.Collections;
using Engine.UI;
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
