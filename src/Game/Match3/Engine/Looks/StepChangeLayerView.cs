using Engine.Animation;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The look of one layer: pictures, and an effect for each thing that happens to it.</summary>
public class StepChangeLayerView : IStepChangeLayerView
{
    [Authored] private SceneObject? _container = null;
    [Authored] private IEffect? _effectCreateTemplate = null;
    [Authored] private IEffect? _effectTapTemplate = null;
    [Authored] private IEffect? _effectIdleHintTemplate = null;
    [Authored] private IEffect? _effectHitTemplate = null;
    [Authored] private IEffect? _effectDestroyingTemplate = null;
    [Authored] private IEffect? _effectHitAffectTemplate = null;
    [Authored] private IEffect? _effectIncreaseLayerTemplate = null;
    [Authored] private IEffect? _effectTurnOffTemplate = null;
    [Authored] private IEffect? _effectTurnOnTemplate = null;
    [Authored] private bool _isDestroyingEffectAttachedToViewTransform = false;
    [Authored] private bool _needCreateDestroyingEffectAtViewPosition = false;
    [Authored] private bool _isTurnOnEffectAttachedToViewTransform = false;
    [Authored] private bool _isTurnOffEffectAttachedToViewTransform = false;
    [Authored] private AnimationClip? _destroyAnimationClip = null;

    public SceneObject? Container => _container;

    public IEffect? EffectCreateTemplate => _effectCreateTemplate;

    public IEffect? EffectTapTemplate => _effectTapTemplate;

    public IEffect? EffectIdleHintTemplate => _effectIdleHintTemplate;

    public IEffect? EffectHitTemplate => _effectHitTemplate;

    public IEffect? EffectDestroyingTemplate => _effectDestroyingTemplate;

    public IEffect? EffectHitAffectTemplate => _effectHitAffectTemplate;

    public IEffect? EffectIncreaseLayerTemplate => _effectIncreaseLayerTemplate;

    public IEffect? EffectTurnOffTemplate => _effectTurnOffTemplate;

    public IEffect? EffectTurnOnTemplate => _effectTurnOnTemplate;

    public bool IsDestroyingEffectAttachedToViewTransform => _isDestroyingEffectAttachedToViewTransform;

    public bool IsTurnOnEffectAttachedToViewTransform => _isTurnOnEffectAttachedToViewTransform;

    public bool IsTurnOffEffectAttachedToViewTransform => _isTurnOffEffectAttachedToViewTransform;

    public AnimationClip? DestroyAnimationClip => _destroyAnimationClip;

    public ITweenSequenceData? BlowTween => null;

    public bool IsEffectDestroyingTemplateNotNull => _effectDestroyingTemplate is not null;

    public static bool IsEffectValid(SceneObject? effect) => effect?.GetComponentInChildren<Particles>(includeInactive: true) is not null;

    public void PlayDestroyInAnimator(BaseContentAnimator animator)
    {
        if (animator is not ContentAnimator clips || _destroyAnimationClip is null)
            return;
        clips.AddClip(_destroyAnimationClip, _destroyAnimationClip.Id);
        clips.Play(_destroyAnimationClip.Id);
    }

    public void PlayDestroyEffect(
        Content content, BaseContentAnimator? animator, Transform? viewRoot, Transform? defaultDestroyEffectTransform)
    {
        if (_effectDestroyingTemplate is null)
        {
            if (animator is not null)
                PlayDestroyInAnimator(animator);
            return;
        }
        var place = _needCreateDestroyingEffectAtViewPosition ? viewRoot : defaultDestroyEffectTransform;
        if (place is null)
            Log.Exception(new InvalidOperationException(
                "#StepChangeLayerView# Unable to play destroy effect positionTransform = null. " +
                $"Play at viewRoot = {_needCreateDestroyingEffectAtViewPosition}"));
        content.EmitEffectAndPlay(
            _effectDestroyingTemplate,
            _isDestroyingEffectAttachedToViewTransform ? viewRoot : defaultDestroyEffectTransform,
            place?.Position ?? Vector3.Zero);
    }
}
