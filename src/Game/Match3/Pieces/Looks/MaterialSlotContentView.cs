using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A picture whose material answers: one of its values goes up and back to 0.</summary>
public class MaterialSlotContentView : SpriteSlotContentView
{
    private const float MATERIAL_DEFAULT_VALUE = 0;

    [Inject] private Content _content = null!;
    [Authored] private IEffect? _destroyingEffect = null;
    [Authored] private IEffect? _hitEffect = null;
    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _onHitAffectEffect = null;
    [Authored] private bool _needRotateAnimationEffectsToViewTransformRotation = false;
    [Authored] private bool _needContertViewNegativeScaleToAnimationEffectsRotation = false;
    [Authored] private string _materialOffsetPropertyName = "";
    [Authored] private List<MaterialAnimationDataByAnimationType> _materialAnimationsDataByAnimationType = [];

    private Routine? _animation;
    private AnimationType _currentAnimationType = AnimationType.OnIdleAnimation;

    public override IEffect? DestroyEffect => _destroyingEffect;

    protected IEffect? OnHitAffectEffect => _onHitAffectEffect;

    protected ShaderValues Values => SpriteRenderer.Values ??= new ShaderValues();

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info) => OnSetup(slotContent, slot);

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        base.OnSetup(slotContent, slot);
        _animation?.Stop();
        Values.Set(_materialOffsetPropertyName, MATERIAL_DEFAULT_VALUE);
        OnViewIdle(null);
    }

    public override void OnViewIdle(Action? onComplete) => _currentAnimationType = AnimationType.OnIdleAnimation;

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

    public override void OnViewHit(float forceDuration, Action? onComplete) => OnViewHit(onComplete);

    public override void OnViewGlitting(Action? onComplete) => PlayAnimationByType(AnimationType.OnGlittingAnimation, onComplete);

    public override void OnViewHitAffect(Action? onComplete)
    {
        PlayAnimationEffect(_onHitAffectEffect);
        PlayAnimationByType(AnimationType.OnHitAffectAnimation, onComplete);
    }

    public override bool IsAnimationPlayed(AnimationType animationType) => animationType == _currentAnimationType;

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete)
    {
        var index = _materialAnimationsDataByAnimationType.FindIndex(data => data.AnimationType == animationType);
        if (index >= 0)
        {
            Play(_materialAnimationsDataByAnimationType[index].AnimationData, animationType, onComplete);
            return;
        }
        _animation?.Stop();
        _currentAnimationType = AnimationType.OnIdleAnimation;
    }

    protected void Play(MaterialAnimationData animation, AnimationType animationType, Action? onComplete)
    {
        _animation?.Stop();
        _currentAnimationType = animationType;
        _animation = StartRoutine(Animate());

        IEnumerator Animate()
        {
            yield return GoTo(_materialOffsetPropertyName, animation.TargetValue, animation.Duration);
            yield return GoTo(_materialOffsetPropertyName, MATERIAL_DEFAULT_VALUE, animation.BackDuration);
            // Whoever waits for the end of the animation would wait for ever.
            _currentAnimationType = AnimationType.OnIdleAnimation;
            onComplete?.Invoke();
        }
    }

    protected void PlayAnimationEffect(IEffect? effect) => _content.PlayAtView(
        effect, SlotContent, Transform, _needRotateAnimationEffectsToViewTransformRotation, _needContertViewNegativeScaleToAnimationEffectsRotation);

    protected IEnumerator GoTo(string property, float target, float duration)
    {
        var start = Values.GetFloat(property);
        for (var elapsed = GameTime.Delta; elapsed < duration; elapsed += GameTime.Delta)
        {
            Values.Set(property, float.Lerp(start, target, elapsed / duration));
            yield return null;
        }
        Values.Set(property, target);
    }
}

/// <summary>To a value and back, in seconds.</summary>
public readonly record struct MaterialAnimationData(float TargetValue, float Duration, float BackDuration);

public readonly record struct MaterialAnimationDataByAnimationType(AnimationType AnimationType, MaterialAnimationData AnimationData);
