/*
 * Plays the animations of a slot content on a skeleton, one at a time on one track. The OnView
 * methods pass an animation type to Play, which looks up its name, replaces the running animation
 * and keeps one completion callback. When the skeleton reports an end, OnCompleted calls that
 * callback, starts idling again if the type was not a resting one, and then tells the listeners of
 * OnAnimationComplete. Setup comes first for each life of the content: it ties the skeleton's
 * speed to the content's pause state and starts the idle loop if nothing else runs.
 */
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using R3;
using Slot = Orvat.DeveVudodad.Match3.Impl.Core.Slot;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows a content by a figure, which goes back to its idle loop after everything else it plays.</summary>
public class SlotContentSkeletalView : BaseSlotContentView
{
    /// <summary>
    /// Used only when mixes are enabled; otherwise Play passes 0 and the new animation takes over
    /// at once.
    /// </summary>
    private const float MixDuration = 0.15f;

    /// <summary>
    /// Assigning a new subscription disposes the former one, so a reused view follows the pause
    /// state of its latest content only.
    /// </summary>
    private readonly SerialDisposable _animationPausedSubscription = new();

    [Inject] private Content _content = null!;
    [Authored] private IEffect? _destroyingEffect = null;
    [Authored] private IEffect? _destroyingAnimation = null;
    [Authored] private IEffect? _hitEffect = null;
    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _onHitAffectEffect = null;
    [Authored] private bool _needRotateAnimationEffectsToViewTransformRotation = false;

    /// <summary>Effects of a mirrored view are turned by half.</summary>
    [Authored] private bool _needContertViewNegativeScaleToAnimationEffectsRotation = false;

    /// <summary>Animations fade into each other.</summary>
    [Authored] private bool _isMixesEnabled = false;

    [Authored] private AnimationContainer _animationContainer = new();
    /// <summary>
    /// Null until Play first finds a name to play; the pause handler and OnDestroy therefore check
    /// it.
    /// </summary>
    private Skeleton? _skeleton;
    /// <summary>
    /// Belongs to the animation asked for last. It is taken out of the field before it is called,
    /// so it runs at most once.
    /// </summary>
    private Action? _onComplete;
    private BaseSlotContent? _slotContent;
    /// <summary>
    /// True when the type asked for last is idle or hint idle. It keeps OnCompleted from starting
    /// the idle again after each loop, and lets Play leave a resting pose without a reset.
    /// </summary>
    private bool _isResting;
    /// <summary>
    /// Remembered here because the pause state can change before the skeleton is known; Play
    /// applies it later.
    /// </summary>
    private bool _isAnimationPaused;

    /// <summary>Told with the name of every animation that ends, and of every loop.</summary>
    public event Action<string>? OnAnimationComplete;

    public override IEffect? DestroyEffect => _destroyingEffect;

    public ISkeletonHolder? SkeletonAnimation => _animationContainer.Animation;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info) => Setup(slotContent);

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot) => Setup(slotContent);

    public override void OnViewCreate(Action? onComplete) => Play(AnimationType.OnCreateAnimation, onComplete);

    public override void OnViewIdle(Action? onComplete) => Play(AnimationType.OnIdleAnimation, onComplete, isLooped: true);

    public override void OnViewClick(Action? onComplete)
    {
        PlayAnimationEffect(_tapEffect);
        Play(AnimationType.OnClickAnimation, onComplete);
    }

    /// <summary>
    /// A forced duration of 0 means that the animation runs at its own speed.
    /// </summary>
    public override void OnViewHit(Action? onComplete) => OnViewHit(0, onComplete);

    public override void OnViewHit(float forceDuration, Action? onComplete)
    {
        PlayAnimationEffect(_hitEffect);
        Play(AnimationType.OnHitAnimation, onComplete, isLooped: false, forceDuration);
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        PlayAnimationEffect(_destroyingAnimation);
        Play(AnimationType.OnDestroyAnimation, onComplete);
    }

    public override void OnViewGlitting(Action? onComplete) => Play(AnimationType.OnGlittingAnimation, onComplete);

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => Play(AnimationType.OnHintIdleAnimation, onComplete, isLoop);

    public override void OnViewHitAffect(Action? onComplete)
    {
        PlayAnimationEffect(_onHitAffectEffect);
        Play(AnimationType.OnHitAffectAnimation, onComplete);
    }

    public override void OnViewIdleActivity(Action? onComplete) => Play(AnimationType.OnIdleActivityAnimation, onComplete);

    public override void OnViewTurnOff() => Play(AnimationType.OnTurnOffAnimation, null);

    public override void OnViewTurnOn() => Play(AnimationType.OnTurnOnAnimation, null);

    /// <summary>
    /// Plays the animation once, the idle type included; loops come from OnViewIdle and, on
    /// request, OnViewHintIdle.
    /// </summary>
    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) => Play(animationType, onComplete);

    public override bool IsAnimationPlayed(AnimationType animationType) => _animationContainer.IsAnimationPlayed(animationType);

    public override float GetHintAnimationDuration() => GetAnimationDuration(AnimationType.OnHitAnimation);

    public float GetAnimationDuration(AnimationType type) => _animationContainer.GetAnimationDuration(type);

    /// <summary>
    /// Lets listeners of OnAnimationComplete, which get only a name, tell the end of an idle round
    /// from the end of another animation.
    /// </summary>
    public bool IsIdleAnimationName(string animationName) => animationName == _animationContainer.OnIdleAnimation;

    public override void SetInitialFlipX(bool initialFlipX) => SkeletonAnimation.MirrorX(initialFlipX);

    public override void SetInitialFlipY(bool initialFlipY) => SkeletonAnimation.MirrorY(initialFlipY);

    /// <summary>
    /// A holder that is no Component has no scene object to switch, so nothing happens then.
    /// </summary>
    public override void ShowView() => (SkeletonAnimation as Component)?.SceneObject.SetActive(true);

    public override void HideView() => (SkeletonAnimation as Component)?.SceneObject.SetActive(false, "hidden with its content");

    /// <summary>Emits an effect where the view is.</summary>
    public void PlayAnimationEffect(IEffect? effectOriginal) => _content.PlayAtView(
        effectOriginal, _slotContent, Transform, _needRotateAnimationEffectsToViewTransformRotation, _needContertViewNegativeScaleToAnimationEffectsRotation);

    protected override void OnDestroy()
    {
        _animationPausedSubscription.Dispose();
        // Dropped without a call: whoever waited is not told of an end when the view is destroyed.
        _onComplete = null;
        if (_skeleton is not null)
            _skeleton.Completed -= OnCompleted;
    }

    private void Setup(BaseSlotContent slotContent)
    {
        _slotContent = slotContent;
        // A callback left over from the former life is forgotten, not called, as it does not
        // concern the new content.
        _onComplete = null;
        _animationPausedSubscription.Disposable = slotContent.IsAnimationPaused.Subscribe(isPaused =>
        {
            _isAnimationPaused = isPaused;
            if (_skeleton is not null)
                _skeleton.Speed = isPaused ? 0 : 1;
        });
        // An animation that is still running is left alone. Without this check a setup in the
        // middle of, say, a create animation would cut it off with the idle loop.
        if (_animationContainer.OnIdleAnimation.Length > 0 && SkeletonAnimation?.Skeleton.Current() is not { IsOver: false })
            OnViewIdle(null);
    }

    /// <summary>Whoever waits for the former animation is told at once that it is over. Without an animation, the new one is over as well.</summary>
    private void Play(AnimationType type, Action? onComplete, bool isLooped = false, float forceDuration = 0)
    {
        if (SkeletonAnimation is null)
        {
            onComplete?.Invoke();
            return;
        }
        // Read before _isResting takes the value for the new type, since the pose reset below
        // depends on what was played before.
        var wasResting = _isResting;
        (var former, _onComplete) = (_onComplete, onComplete);
        // The new callback is already stored here, so a former callback that calls Play again
        // cannot be called a second time.
        former?.Invoke();
        _isResting = type is AnimationType.OnIdleAnimation or AnimationType.OnHintIdleAnimation;
        var name = _animationContainer.GetAnimationNameByType(type);
        // No animation is authored for this type: the callback runs at once and the skeleton goes
        // on with what it was playing.
        if (name.Length == 0)
        {
            TakeOnComplete()?.Invoke();
            return;
        }
        if (_skeleton is null)
        {
            _skeleton = SkeletonAnimation.Skeleton;
            // Subscribed in the same step that fills _skeleton, so it happens once per view and
            // OnDestroy has one handler to remove.
            _skeleton.Completed += OnCompleted;
        }
        // Without mixes, a pose left by an action would show through in the next animation, so
        // track and pose are cleared. After a resting animation the new one starts from the pose
        // as it is.
        if (!_isMixesEnabled && !wasResting)
        {
            _skeleton.Clear(0);
            _skeleton.ResetPose();
        }
        var entry = _skeleton.Play(name, isLooped, mixDuration: _isMixesEnabled ? MixDuration : 0);
        // Speeds the entry up or down to fit: a length of 1.2 forced into 0.4 gives a speed of 3.
        // Only this entry changes, so later animations keep their own speed.
        if (entry is not null && forceDuration > 0)
            entry.Speed = entry.Length / forceDuration;
        // Brings in a pause that was reported before the skeleton was known, when the handler in
        // Setup could only note it.
        _skeleton.Speed = _isAnimationPaused ? 0 : 1;
        _skeleton.Advance(0);
    }

    private Action? TakeOnComplete()
    {
        var taken = _onComplete;
        _onComplete = null;
        return taken;
    }

    private void OnCompleted(TrackEntry entry)
    {
        // A loop completes many times, but the callback is gone after the first round; later
        // rounds reach only OnAnimationComplete.
        TakeOnComplete()?.Invoke();
        if (!_isResting && _animationContainer.OnIdleAnimation.Length > 0)
            OnViewIdle(null);
        // Told last, so that a listener who starts an animation here replaces the idle just begun
        // instead of being replaced by it.
        OnAnimationComplete?.Invoke(entry.Animation.Name);
    }
}

/// <summary>A figure that shows when a hit touched it.</summary>
public sealed class SlotContentSkeletalViewWithHitAffectAnimation : SlotContentSkeletalView;
