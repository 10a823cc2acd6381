/*
 * Plays the animations of a content as groups of tweens on its parts. The OnView methods emit
 * their effect and call PlayAnimationByType, which finds the parts for the type and hands them to
 * Play. Play ends the former animation, then starts a tween for each part; OnUpdate watches them
 * and calls StopTweens once all are complete, which also runs the callback. PartTweens remembers
 * how the parts lay at rest, and Setup puts them back there before the content lives again.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Moves the parts of a content by tweens, one animation at a time.</summary>
public class TweenSlotContentView : BaseSlotContentView
{
    [Inject] private Content _content = null!;
    [Authored] private IEffect? _destroyingEffect = null;
    [Authored] private IEffect? _destroyingAnimation = null;
    [Authored] private IEffect? _hitEffect = null;
    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _onHitAffectEffect = null;
    [Authored] private bool _needRotateAnimationEffectsToViewTransformRotation = false;
    [Authored] private bool _needContertViewNegativeScaleToAnimationEffectsRotation = false;
    [Authored] private float _hintAnimationDuration = 0;
    [Authored] private List<TweenAnimationByType> _animationsByType = [];

    /// <summary>
    /// The tweens of the current animation only; Parts keeps its own list of what it has started.
    /// </summary>
    private readonly List<ITweenSequence> _activeTweens = [];
    /// <summary>
    /// Null while nothing plays. It is set together with _onComplete in Play and cleared in
    /// StopTweens.
    /// </summary>
    private AnimationType? _activeType;
    private Action? _onComplete;
    private BaseSlotContent? _slotContent;

    public override IEffect? DestroyEffect => _destroyingEffect;

    protected IEffect? OnHitAffectEffect => _onHitAffectEffect;

    /// <summary>
    /// Open to subclasses, whose tweens started through it are also stopped on destruction and
    /// undone by Setup.
    /// </summary>
    protected PartTweens Parts { get; } = new();

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info) => Setup(slotContent);

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot) => Setup(slotContent);

    public override void OnViewClick(Action? onComplete)
    {
        PlayAnimationEffect(_tapEffect);
        PlayAnimationByType(AnimationType.OnClickAnimation, onComplete);
    }

    public override void OnViewHit(Action? onComplete)
    {
        PlayAnimationEffect(_hitEffect);
        PlayAnimationByType(AnimationType.OnHitAnimation, onComplete);
    }

    /// <summary>
    /// The forced duration has no influence here; the tweens keep their authored length.
    /// </summary>
    public override void OnViewHit(float forceDuration, Action? onComplete) => OnViewHit(onComplete);

    public override void OnViewDestroy(Action? onComplete)
    {
        PlayAnimationEffect(_destroyingAnimation);
        PlayAnimationByType(AnimationType.OnDestroyAnimation, onComplete);
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        // Gives way to others: while an animation is active the request is dropped, whereas the
        // other types cut off what runs.
        if (_activeType is null)
            PlayAnimationByType(AnimationType.OnGlittingAnimation, onComplete);
    }

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => PlayAnimationByType(AnimationType.OnHintIdleAnimation, onComplete);

    public override void OnViewHitAffect(Action? onComplete)
    {
        PlayAnimationEffect(_onHitAffectEffect);
        PlayAnimationByType(AnimationType.OnHitAffectAnimation, onComplete);
    }

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        Play(animationType, GetTweenAnimationPartsByType(animationType), onComplete);

    public override bool IsAnimationPlayed(AnimationType animationType) => _activeType == animationType;

    public override float GetHintAnimationDuration() => _hintAnimationDuration;

    /// <summary>
    /// Find returns a default struct when the type is not listed; its parts are null, which becomes
    /// an empty list. The first entry wins if a type is listed twice.
    /// </summary>
    protected virtual IReadOnlyList<TweenAnimationPart> GetTweenAnimationPartsByType(AnimationType animationType) =>
        _animationsByType.Find(animation => animation.AnimationType == animationType).AnimationParts ?? [];

    /// <summary>Whoever waits for the former animation is told at once that it is over.</summary>
    protected void Play(AnimationType animationType, IReadOnlyList<TweenAnimationPart> parts, Action? onComplete)
    {
        // Must come before the new callback is stored, because it calls and clears whatever
        // _onComplete holds.
        StopTweens();
        // With nothing to move the animation is over at once, and _activeType stays null.
        if (parts.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }
        (_activeType, _onComplete) = (animationType, onComplete);
        foreach (var part in parts)
            _activeTweens.Add(Parts.Play(part));
    }

    protected void PlayAnimationEffect(IEffect? effect) => _content.PlayAtView(
        effect, _slotContent, Transform, _needRotateAnimationEffectsToViewTransformRotation, _needContertViewNegativeScaleToAnimationEffectsRotation);

    protected override void OnUpdate()
    {
        // The check for null matters, as TrueForAll is true for an empty list and StopTweens would
        // run in each idle frame.
        if (_activeType is not null && _activeTweens.TrueForAll(tween => tween.IsComplete()))
            StopTweens();
    }

    protected override void OnDestroy()
    {
        // Cleared first, since StopTweens would otherwise call it while the view is being
        // destroyed.
        _onComplete = null;
        StopTweens();
        Parts.Stop();
        base.OnDestroy();
    }

    private void Setup(BaseSlotContent slotContent)
    {
        // Forgotten before StopTweens, so that the new life does not report an end to someone who
        // waited in the former one.
        _onComplete = null;
        StopTweens();
        // Comes after the tweens are stopped and before idling starts, so that each life begins
        // from the pose at rest and not from where a tween was cut off.
        Parts.Reset();
        _slotContent = slotContent;
        OnViewIdle(null);
    }

    private void StopTweens()
    {
        _activeTweens.ForEach(tween => tween.Stop());
        _activeTweens.Clear();
        // Type and callback are cleared before the callback runs, so it finds the view free and
        // can start the next animation itself without being called twice.
        _activeType = null;
        (var onComplete, _onComplete) = (_onComplete, null);
        onComplete?.Invoke();
    }
}

/// <summary>What is played together.</summary>
public readonly record struct TweenAnimationByType(AnimationType AnimationType, List<TweenAnimationPart>? AnimationParts);
