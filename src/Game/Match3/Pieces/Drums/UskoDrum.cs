/*
 * A block that takes no damage from hits but answers them with sound and animation until it is
 * turned off. It keeps no count itself: it finds the session's AttemptHitTargetGoal that targets
 * it, and the completion of that goal calls TurnOff. Since goals may be added after the drum is
 * initialised, the search runs at once or waits for the scene's event. One-off animations return
 * to the idle loop that fits the current state, and OnKill undoes the subscriptions.
 */
using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Sound;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Stays where it is and counts the knocks on it until its goal has enough of them.</summary>
public class UskoDrum : BaseBlock, ITurnOffAble, ICanBeBlockedForUseHammer, IImmortalHitTarget
{
    [Authored] private ISoundData? _hitSound = null;
    [Authored] private ISkeletonHolder _skeletonAnimation = null!;
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _idleOnAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _idleOffAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _tapAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _hitAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _hintAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _turnOffAnimationName = "";
    /// <summary>
    /// Kept so that OnKill can unsubscribe from the same goal; null until one is found.
    /// </summary>
    private AttemptHitTargetGoal? _attemptHitTargetGoal;

    public bool IsTurnedOn { get; private set; }

    public bool NeedHit => IsTurnedOn;

    public override bool CanGetDamageByHits => false;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override void Initialize()
    {
        base.Initialize();
        // Set before StartIdling, which chooses its loop by this flag.
        IsTurnedOn = true;
        StartIdling();
        if (Match3SceneSubmodule.IsAllGoalsAddedToSessionInfo)
            SubscribeToCompleteAttemptHitTargetGoal();
        else
            Match3SceneSubmodule.OnAllGoalsAddedToSessionInfo += SubscribeToCompleteAttemptHitTargetGoal;
    }

    public virtual void TurnOff()
    {
        // The state changes first, so listeners already see the drum as off and the idle loop that
        // follows the animation is the off one.
        IsTurnedOn = false;
        Match3SceneSubmodule.InvokeContentTurnOff(ParentSlot!, this);
        PlayAnimationAndResumeIdling(_turnOffAnimationName);
    }

    public bool IsBlockedForUseHammer(Slot slot) => !IsTurnedOn;

    public override void OnPress(Slot slot)
    {
        // A drum that is off skips the base handling of the press as well.
        if (!IsTurnedOn)
            return;
        PlayAnimationAndResumeIdling(_tapAnimationName);
        base.OnPress(slot);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        if (IsTurnedOn)
        {
            SoundModule.PlaySound(_hintSound);
            PlayAnimationAndResumeIdling(_hintAnimationName);
            // Waits only while the hint is the current animation. If a hit or a tap replaces it,
            // the name no longer matches and the wait ends, so the caller isn't held up.
            while (_skeletonAnimation.Skeleton.Current() is { IsOver: false } entry && entry.Animation.Name == _hintAnimationName)
                yield return null;
        }
        // Called for a drum that is off too, so a caller waiting for the hint always gets its
        // answer.
        onComplete?.Invoke();
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.ACTIVE].Bool = IsTurnedOn;
        return data;
    }

    protected override void StartIdling()
    {
        base.StartIdling();
        _skeletonAnimation.Skeleton.Play(IsTurnedOn ? _idleOnAnimationName : _idleOffAnimationName, isLooped: true);
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (!IsTurnedOn)
            return;
        SoundModule.PlaySound(_hitSound);
        PlayAnimationAndResumeIdling(_hitAnimationName);
    }

    protected override void OnKill()
    {
        base.OnKill();
        // The drum may be killed before the goals are added, so the waiting handler is removed as
        // well; removing one that isn't there does nothing.
        Match3SceneSubmodule.OnAllGoalsAddedToSessionInfo -= SubscribeToCompleteAttemptHitTargetGoal;
        if (_attemptHitTargetGoal is not null)
            _attemptHitTargetGoal.OnComplete -= TurnOff;
        _attemptHitTargetGoal = null;
    }

    private void SubscribeToCompleteAttemptHitTargetGoal()
    {
        // The handler is needed once only. When Initialize calls this directly, there is nothing
        // to remove.
        Match3SceneSubmodule.OnAllGoalsAddedToSessionInfo -= SubscribeToCompleteAttemptHitTargetGoal;
        // Without a session or a matching goal this stays null, and no goal will turn the drum
        // off.
        _attemptHitTargetGoal = SessionInfoModule.CurrentSessionInfo?.GetGoals.OfType<AttemptHitTargetGoal>().FirstOrDefault(goal => goal.IsTargetContent(this));
        if (_attemptHitTargetGoal is not null)
            _attemptHitTargetGoal.OnComplete += TurnOff;
    }

    private void PlayAnimationAndResumeIdling(string animationName)
    {
        // When no animation starts, there is no entry to wait for, so idling resumes at once.
        if (_skeletonAnimation.Skeleton.Play(animationName) is { } entry)
            entry.Completed += _ => StartIdling();
        else
            StartIdling();
    }
}
