using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using FloatRange = Engine.FloatRange;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A layered content that does something of its own now and then, always when it has finished a round of idling.</summary>
public sealed class SlotContentSkeletalMultilayerViewWithRandomIdleAnimations
    : GenericSlotContentSkeletalMultilayerView<StepSkeletalMultiLayerViewWithRandomIdleAnimations>
{
    [Authored] private ISkeletonHolder _skeletonAnimation = null!;
    [Authored] private List<SelectableAnimationName> _tapAndIdleActivityAnimations = [];
    [Authored] private string _idleAnimationName = "";
    [Authored] private FloatRange _idleActivityPeriod = new(4, 9);
    private bool _needPlayIdleActivityAnimationOnIdleAnimationComplete;
    private Routine? _idleActivityRoutine;

    public ISkeletonHolder SkeletonAnimation => _skeletonAnimation;

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        base.OnSetup(slotContent, slot);
        OnViewIdle(null);
        // A content that was killed before its end was seen still listens.
        StopListening();
        _skeletonAnimation.Skeleton.Completed += OnAnimationComplete;
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        base.OnViewDestroy(onComplete);
        StopListening();
    }

    public override void OnViewIdleActivity(Action? onComplete)
    {
        if (_tapAndIdleActivityAnimations.Count > 0 && !IsPlayedDestroyAnimation && !IsGlittingAndIdleActivityBlocked && TryGetLayerView(Layer, out var view))
            view.OnViewIdleActivity(_tapAndIdleActivityAnimations[Randomness.Looks.Next(_tapAndIdleActivityAnimations.Count)].AnimationName, null);
    }

    protected override void OnEnable()
    {
        StartRoutine(StartIdlingLater());
        RestartIdleActivityPause();
    }

    protected override void OnDisable() => _idleActivityRoutine?.Stop();

    protected override void OnDestroy()
    {
        StopListening();
        base.OnDestroy();
    }

    private void StopListening() => _skeletonAnimation.Skeleton.Completed -= OnAnimationComplete;

    /// <summary>Several of a kind do not move in step.</summary>
    private IEnumerator StartIdlingLater()
    {
        yield return new WaitSeconds(Randomness.Looks.NextFloat() * (_skeletonAnimation.Skeleton.Data.Find(_idleAnimationName)?.Length ?? 0));
        OnViewIdle(null);
    }

    private void RestartIdleActivityPause()
    {
        _idleActivityRoutine?.Stop();
        _idleActivityRoutine = StartRoutine(PauseBeforeIdleActivity());
    }

    private IEnumerator PauseBeforeIdleActivity()
    {
        if (_tapAndIdleActivityAnimations.Count == 0)
            yield break;
        yield return new WaitSeconds(_idleActivityPeriod.At(Randomness.Looks.NextFloat()));
        _needPlayIdleActivityAnimationOnIdleAnimationComplete = IsAnimationPlayed(AnimationType.OnIdleAnimation);
    }

    private void OnAnimationComplete(TrackEntry entry)
    {
        var isIdling = IsAnimationPlayed(AnimationType.OnIdleAnimation);
        if (isIdling && _needPlayIdleActivityAnimationOnIdleAnimationComplete)
        {
            _needPlayIdleActivityAnimationOnIdleAnimationComplete = false;
            OnViewIdleActivity(null);
            return;
        }
        if (!isIdling)
            RestartIdleActivityPause();
        if (!entry.IsLooped && !IsAnimationPlayed(AnimationType.OnHitAnimation))
            OnViewIdle(null);
    }
}

/// <summary>The name of an animation.</summary>
public record struct SelectableAnimationName([property: Authored(IsShortForm = true)] string AnimationName);
