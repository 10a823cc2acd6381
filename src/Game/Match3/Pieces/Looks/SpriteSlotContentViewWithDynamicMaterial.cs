/*
 * Lets a value of the sprite's material run round at a changing speed. OnUpdate moves the offset
 * by the current speed in each frame and hands it to ApplyOffset, which subclasses can override.
 * Idle, click and hit each go through Start, which replaces the running routine; the routines
 * change only the speed, through ChangeSpeed, and OnUpdate does the rest. Both share
 * _materialSpeed, so a new routine carries on from the speed that the former one had reached.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A picture whose material flows, faster for a while after a press or a hit.</summary>
public class SpriteSlotContentViewWithDynamicMaterial : SpriteSlotContentView
{
    /// <summary>The value of the material that flows from 0 to 1 and begins anew.</summary>
    [Authored] private string _materialOffsetPropertyName = "";

    /// <summary>
    /// Speed gained or lost per second on the way into a state; the finish value below serves the
    /// way back to idle after a pulse. Zero or less means a jump.
    /// </summary>
    [Authored] private float _materialAccelerationStart = 0;
    [Authored] private float _materialAccelerationFinish = 0;
    [Authored] private float _idleMaterialSpeed = 0;
    [Authored] private float _clickMaterialSpeed = 0;
    [Authored] private float _clickDuration = 0;
    [Authored] private float _hitMaterialSpeed = 0;
    private float _materialSpeed;
    private float _materialOffset;

    public float ClickDuration => _clickDuration;

    protected Routine? CurrentAnimationRoutine { get; set; }

    protected AnimationType CurrentAnimationType { get; set; }

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        ResetMaterial();
    }

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        base.OnSetup(slotContent, slot);
        ResetMaterial();
    }

    public override void OnViewIdle(Action? onComplete) =>
        Start(ChangeSpeed(_idleMaterialSpeed, _materialAccelerationStart), AnimationType.OnIdleAnimation);

    public override void OnViewClick(Action? onComplete) => Start(Pulse(_clickMaterialSpeed, _clickDuration), AnimationType.OnClickAnimation);

    public override void OnViewHit(float forceDuration, Action? onComplete) =>
        Start(Pulse(_hitMaterialSpeed, forceDuration), AnimationType.OnHitAnimation);

    /// <summary>
    /// Answers by the type last started, which Pulse sets back to idle once the flow has slowed
    /// down again.
    /// </summary>
    public override bool IsAnimationPlayed(AnimationType animationType) => animationType == CurrentAnimationType;

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete)
    {
        // Types without a case leave the flow and CurrentAnimationType as they are.
        switch (animationType)
        {
            case AnimationType.OnIdleAnimation:
                OnViewIdle(null);
                break;
            case AnimationType.OnClickAnimation:
                OnViewClick(null);
                break;
            case AnimationType.OnDestroyAnimation:
                OnViewDestroy(null);
                break;
        }
    }

    /// <summary>
    /// The value set is created on first use and kept, so later frames only overwrite the one
    /// property.
    /// </summary>
    protected virtual void ApplyOffset(float offset) => (SpriteRenderer.Values ??= new ShaderValues()).Set(_materialOffsetPropertyName, offset);

    protected override void OnUpdate()
    {
        // The remainder keeps the fraction: 0.9 plus 0.4 seconds at speed 0.5 is 1.1, which
        // becomes 0.1. A negative speed gives offsets between -1 and 0, as the remainder keeps its
        // sign.
        _materialOffset = (_materialOffset + GameTime.Delta * _materialSpeed) % 1;
        ApplyOffset(_materialOffset);
    }

    protected void Start(IEnumerator steps, AnimationType type)
    {
        // Two routines at once would pull the speed towards different targets, and neither loop in
        // ChangeSpeed might end.
        CurrentAnimationRoutine?.Stop();
        CurrentAnimationRoutine = StartRoutine(steps);
        CurrentAnimationType = type;
    }

    protected IEnumerator Pulse(float speed, float duration)
    {
        // Fixed before the acceleration, which therefore counts as part of the duration: of 1
        // second with 0.3 to speed up, 0.7 remain at full speed. With a duration of 0 the flow
        // speeds up and slows down at once.
        var end = GameTime.Scaled.Now + duration;
        yield return ChangeSpeed(speed, _materialAccelerationStart);
        while (GameTime.Scaled.Now < end)
            yield return null;
        yield return ChangeSpeed(_idleMaterialSpeed, _materialAccelerationFinish);
        // Whoever waits for the end of the animation would wait for ever.
        CurrentAnimationType = AnimationType.OnIdleAnimation;
    }

    private void ResetMaterial()
    {
        _materialOffset = 0;
        _materialSpeed = _idleMaterialSpeed;
    }

    private IEnumerator ChangeSpeed(float target, float acceleration)
    {
        // The exact comparison ends because the last step assigns the target itself. From 1 to 2
        // with an acceleration of 4 and frames of 0.1 seconds the step is 0.4: 1.4, 1.8, then 2,
        // as only 0.2 is left.
        while (_materialSpeed != target)
        {
            var step = acceleration * GameTime.Delta;
            // Without an acceleration the speed would never get there.
            _materialSpeed = acceleration <= 0 || MathF.Abs(target - _materialSpeed) <= step
                ? target
                : _materialSpeed + MathF.Sign(target - _materialSpeed) * step;
            yield return null;
        }
    }
}
