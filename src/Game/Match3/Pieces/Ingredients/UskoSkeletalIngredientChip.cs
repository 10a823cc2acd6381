/*
 * Drives the skeletal animations of an ingredient and the arrow that hints at its way down. A
 * looped idle is the resting state; presses, hits, glittering and random activities play once over
 * it, and OnAnimationCompleted decides what follows. A timer only marks an activity as due, and
 * the end of an idle loop starts it. Playback goes through PlayAnimationWithAnimationsTimescale,
 * which applies the shared time scale.
 */
using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An ingredient with a life of its own: it moves now and then, and shows where it wants to go.</summary>
public class UskoSkeletalIngredientChip : IngredientChip, ICanBeBlockedForUseHammer
{
    /// <summary>Shows the way down.</summary>
    [Authored] private StrikeEffect? _ingredientArrowStrikeEffect = null;

    [Authored] private int _ingredientHolderMaxHintDistance = 0;
    [Authored] private ISkeletonHolder? _skeletonAnimation = null;
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _idleAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _hitAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _glittingAnimationName = "";
    [Authored] private List<string> _tapAndIdleActivityAnimations = [];
    [Authored] private Engine.FloatRange _idleActivityPeriod = new(4, 9);
    /// <summary>
    /// Set while a hit plays, which keeps OnAnimationCompleted from going back to the idle.
    /// </summary>
    private TrackEntry? _hitAnimation;
    private Routine? _idleActivity;
    /// <summary>
    /// Set by the timer and used up at the end of an idle loop, so an activity doesn't cut a loop
    /// short.
    /// </summary>
    private bool _isActivityDue;
    private float _animationsTimeScale = 1;

    public ISkeletonHolder? SkeletonAnimation => _skeletonAnimation;

    /// <summary>
    /// An empty track counts as idling, and so does a looped animation.
    /// </summary>
    private bool IsIdling => _skeletonAnimation?.Skeleton.Current() is null or { IsLooped: true };

    public override void Initialize()
    {
        base.Initialize();
        _hitAnimation = null;
        SetAnimationsTimeScale(1);
        if (_skeletonAnimation is null)
            return;
        // Removed before it is added, so initializing again doesn't make the handler run twice per
        // completion.
        _skeletonAnimation.Skeleton.Completed -= OnAnimationCompleted;
        _skeletonAnimation.Skeleton.Completed += OnAnimationCompleted;
        StartRoutine(BeginIdling());
        RestartIdleActivity();
    }

    public void SetAnimationsTimeScale(float value)
    {
        _animationsTimeScale = value;
        if (_skeletonAnimation is not null)
            _skeletonAnimation.Skeleton.Speed = value;
    }

    public void PlayOnPressSkeletalAnimation()
    {
        if (_tapAndIdleActivityAnimations.Count > 0)
            PlayAnimationWithAnimationsTimescale(_tapAndIdleActivityAnimations[Randomness.Looks.Next(_tapAndIdleActivityAnimations.Count)], false);
    }

    /// <summary>
    /// Null means that nothing was started, for want of a skeleton or a name. The speed is set anew
    /// on each call from the stored scale.
    /// </summary>
    public TrackEntry? PlayAnimationWithAnimationsTimescale(string name, bool loop)
    {
        if (_skeletonAnimation is null || name.Length == 0)
            return null;
        _skeletonAnimation.Skeleton.Speed = _animationsTimeScale;
        return _skeletonAnimation.Skeleton.Play(name, loop);
    }

    public override void OnPress(Slot slot)
    {
        if (IsAnimationPaused.Value)
            return;
        PlayOnPressSkeletalAnimation();
        base.OnPress(slot);
    }

    public bool IsBlockedForUseHammer(Slot slot) => true;

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        if (!IsAnimationPaused.Value)
        {
            // The glitter doesn't interrupt an animation that plays once, but the arrow flies
            // either way.
            if (IsIdling)
                PlayAnimationWithAnimationsTimescale(_glittingAnimationName, false);
            if (FindHintTarget() is { } target && _ingredientArrowStrikeEffect is not null)
                yield return FlyArrow(_ingredientArrowStrikeEffect, target);
        }
        // Reached even when animations are paused or there is no arrow, so a caller waiting for
        // the callback isn't left hanging.
        onComplete?.Invoke();
    }

    /// <summary>The hit takes as long as the engine gives it.</summary>
    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (!CanGetDamageByHits)
            return;
        SoundModule.PlaySound(_destroyingSound);
        _hitAnimation = PlayAnimationWithAnimationsTimescale(_hitAnimationName, false);
        // An animation of 1.2 seconds in a stage of 0.4 seconds plays at speed 3.
        if (_hitAnimation is not null)
            _hitAnimation.Speed = _hitAnimation.Length / M3Settings.HitFirstStageDuration;
        ResumeAnimation();
    }

    protected override void OnCreateDestroyingEffect(IEffect effect)
    {
        (_skeletonAnimation as Component)?.SceneObject.SetActive(false, "the ingredient is collected");
        base.OnCreateDestroyingEffect(effect);
    }

    /// <summary>
    /// Shows the skeleton again after OnCreateDestroyingEffect hid it, so a reused piece is
    /// visible.
    /// </summary>
    protected override void OnKill()
    {
        base.OnKill();
        if (_skeletonAnimation is null)
            return;
        (_skeletonAnimation as Component)?.SceneObject.SetActive(true);
        _skeletonAnimation.Skeleton.Completed -= OnAnimationCompleted;
    }

    private TrackEntry? PlayIdle() => PlayAnimationWithAnimationsTimescale(_idleAnimationName, true);

    /// <summary>Out of step with others of its kind.</summary>
    private IEnumerator BeginIdling()
    {
        if (PlayIdle() is not { } idle)
            yield break;
        // Waits a random part of one loop and then starts the idle over: with a length of 2 and a
        // draw of 0.25, after 0.5 seconds. If another animation has taken over by then, it is left
        // alone.
        yield return new WaitSeconds(idle.Length * Randomness.Looks.NextFloat());
        if (_skeletonAnimation!.Skeleton.Current() == idle)
            PlayIdle();
    }

    private void OnAnimationCompleted(TrackEntry entry)
    {
        if (entry.IsLooped)
        {
            // During a pause the due mark is kept, so the activity plays at the end of a later
            // loop.
            if (!_isActivityDue || IsAnimationPaused.Value)
                return;
            _isActivityDue = false;
            PlayOnPressSkeletalAnimation();
            return;
        }
        RestartIdleActivity();
        // The end of the hit starts no idle. Any other animation that played once returns to it,
        // unless a hit is still under way.
        if (entry == _hitAnimation)
            _hitAnimation = null;
        else if (_hitAnimation is null)
            PlayIdle();
    }

    private void RestartIdleActivity()
    {
        // The old timer has to stop first, or two would run side by side.
        _idleActivity?.Stop();
        _isActivityDue = false;
        if (_tapAndIdleActivityAnimations.Count > 0)
            _idleActivity = StartRoutine(WaitForIdleActivity());
    }

    private IEnumerator WaitForIdleActivity()
    {
        yield return new WaitSeconds(float.Lerp(_idleActivityPeriod.Min, _idleActivityPeriod.Max, Randomness.Looks.NextFloat()));
        // If something else is playing, nothing becomes due; its completion starts a new wait.
        _isActivityDue = IsIdling;
    }

    /// <summary>As far down as the ingredient would fall, up to its holder.</summary>
    private Slot? FindHintTarget()
    {
        // With a limit of 3 and slots A, B, C below each other and nothing under C, the steps give
        // B, C and then null, and C stays the target. The walk also stops at a teleport entrance
        // or a holder. A limit of 0, or a start on the holder, gives null and so no arrow.
        Slot? target = null;
        var slot = ParentSlot.OrNone();
        for (var i = 0; i < _ingredientHolderMaxHintDistance && slot is { IsTeleportEnter: false } && !slot.HasIngredientHolder(); i++)
        {
            slot = slot.falling.Values.FirstOrDefault().OrNone();
            target = slot ?? target;
        }
        return target;
    }

    private IEnumerator FlyArrow(StrikeEffect template, Slot target)
    {
        SoundModule.PlaySound(_hintSound);
        var arrow = Content.EmitEffect(template, ParentSlot!.Transform);
        arrow.SetTarget(target.Transform.Position);
        arrow.Play();
        while (arrow.Exists() && !arrow.IsKillInitedOnce && !arrow.IsComplete())
            yield return null;
    }
}
