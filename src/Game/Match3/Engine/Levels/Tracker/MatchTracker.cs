using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>Stands beside the level's rule: tells the tracker of the player's moves, and makes those of a track.</summary>
public sealed class MatchTracker : FrameworkBehaviour<ITracker>
{
    [Inject] private ITracker _tracker = null!;
    private IMatchRule _rule = null!;

    public void Swap(Int2 from, Int2 to) => StartRoutine(_rule.SwapByPlayerRoutine(from, to));

    public void ActivateBonusByTap(Int2 position) => _rule.ActivateBonusByTap(position);

    protected override void OnWake()
    {
        base.OnWake();
        _rule = SceneObject.RequireComponent<IMatchRule>();
        _rule.OnSwap += RegisterSwap;
        _rule.OnTapBonusActivation += RegisterTap;
    }

    protected override void OnDestroy()
    {
        _rule.OnSwap -= RegisterSwap;
        _rule.OnTapBonusActivation -= RegisterTap;
    }

    private void RegisterSwap(Slot from, Slot to)
    {
        if (!_tracker.IsPlaying)
            _tracker.RegisterEvent(SceneObject, new SwapBehavioralEvent(from.position, to.position));
    }

    private void RegisterTap(Slot target)
    {
        if (!_tracker.IsPlaying)
            _tracker.RegisterEvent(SceneObject, new TapBonusActivationBehavioralEvent(target.position));
    }
}
