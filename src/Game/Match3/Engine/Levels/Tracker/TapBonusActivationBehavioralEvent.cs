using System.Collections;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>The player set off a bonus by a tap.</summary>
public readonly record struct TapBonusActivationBehavioralEvent(Int2 position) : IBehavioralEvent
{
    public IEnumerator Emulate(SceneObject? target)
    {
        target.OrNone()?.GetComponent<MatchTracker>()?.ActivateBonusByTap(position);
        yield return null;
    }
}
