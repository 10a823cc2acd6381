using System.Collections;

namespace Orvat.Framework.Tracker;

/// <summary>A recording that can be played.</summary>
public interface ITrack
{
    IEnumerator Play();

    /// <summary>As above, with a container that serves the events.</summary>
    IEnumerator Play(Container? container);
}
