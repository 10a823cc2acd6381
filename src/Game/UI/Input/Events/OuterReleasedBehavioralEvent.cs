using System.Collections;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Tracker;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>A finger went up outside the object that had the focus.</summary>
public readonly record struct OuterReleasedBehavioralEvent : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<IFocused>()?.OuterReleased(new PointerEvent(Input.MousePointerId));
        yield return null;
    }
}
