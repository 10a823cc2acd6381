using System.Collections;

namespace Orvat.Framework.Tracker.Impl;

/// <summary>The end of a recording: it holds how long the player still looked on.</summary>
public sealed record FinalTrackEvent : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        yield return null;
    }
}
