using System.Collections;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>The player swapped the contents of two cells.</summary>
public readonly record struct SwapBehavioralEvent(Int2 from, Int2 to) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<MatchTracker>()?.Swap(from, to);
        yield return null;
    }
}

/// <summary>The player set off a bonus by a tap.</summary>
public readonly record struct TapBonusActivationBehavioralEvent(Int2 position) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<MatchTracker>()?.ActivateBonusByTap(position);
        yield return null;
    }
}
