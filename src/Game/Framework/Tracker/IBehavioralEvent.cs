using System.Collections;

namespace Orvat.Framework.Tracker;

/// <summary>Something the player did, which can be done again.</summary>
public interface IBehavioralEvent
{
    /// <summary>The steps of a routine that repeats it on the object that it happened on, if that is there.</summary>
    IEnumerator Emulate(SceneObject? target);
}
