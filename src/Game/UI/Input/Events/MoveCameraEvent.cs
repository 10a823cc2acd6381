using System.Collections;
using Orvat.Framework.Tracker;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>The camera was dragged and glides to a place.</summary>
public readonly record struct MoveCameraEvent(Vector3 Position) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<DraggableCamera>()?.MoveTo(Position);
        yield return null;
    }
}
