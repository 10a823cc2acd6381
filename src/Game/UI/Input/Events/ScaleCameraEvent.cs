using System.Collections;
using Orvat.Framework.Tracker;

namespace Orvat.Framework.InputModule.Impl;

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
