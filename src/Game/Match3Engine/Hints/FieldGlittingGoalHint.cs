namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Lets the contents that goals ask for glitter from time to time.</summary>
public sealed class FieldGlittingGoalHint : ILiveContent
{
    [Authored] private GoalHintSlotEffectPlayer _goalHintSlotEffectPlayer = null!;
    [Authored] private float _initialHintDelay = 0;
    [Authored] private float _hintEffectPlayingInterval = 0;

    protected override void OnEnable() => throw new NotImplementedException();
}
