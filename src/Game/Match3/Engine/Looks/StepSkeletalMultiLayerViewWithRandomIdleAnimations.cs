using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A figure with several animations for its rest, one of which the caller picks.</summary>
public sealed class StepSkeletalMultiLayerViewWithRandomIdleAnimations : StepSkeletalMultiLayerView
{
    public void OnViewIdleActivity(string animationName, Action? onComplete) =>
        PlayAnimationByName(animationName, onComplete, isLoop: false);

    protected override void OnAnimationStateComplete(TrackEntry trackEntry)
    {
    }
}
