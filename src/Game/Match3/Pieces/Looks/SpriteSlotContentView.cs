/*
 * Shows a slot content by one sprite renderer, which flipping mirrors and showing or hiding
 * switches on and off. Both setups only remember the content; its slot is looked up when the view
 * is destroyed, so an effect appears where the content lies by then. DestroyEffect is offered to
 * callers, and OnViewDestroy plays it itself only if the view is set to do so.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows a content by one picture that does not move.</summary>
public class SpriteSlotContentView : BaseSlotContentView
{
    [Inject] private Content _content = null!;
    [Authored] private SpriteRenderer _spriteRenderer = null!;
    [Authored] private IEffect? _destroyEffect = null;

    /// <summary>The view plays the effect in place of the content.</summary>
    [Authored] private bool _isDestroyEffectPlayedOnViewDestroy = false;

    [Authored] private bool _needRotateEffectsToSpriteRendererRotation = false;

    public SpriteRenderer SpriteRenderer => _spriteRenderer;

    public override IEffect? DestroyEffect => _destroyEffect;

    /// <summary>
    /// Null before the first setup; OnViewDestroy then plays nothing.
    /// </summary>
    protected BaseSlotContent? SlotContent { get; private set; }

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info) => SlotContent = slotContent;

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot) => SlotContent = slotContent;

    public override void OnViewDestroy(Action? onComplete)
    {
        // The slot's transform is the place of the effect, so a content that lies in no slot gets
        // none.
        if (!_isDestroyEffectPlayedOnViewDestroy || SlotContent?.ParentSlot.OrNone() is not { } slot)
            return;
        var effect = _content.EmitEffectAndPlay(DestroyEffect, slot.Transform);
        // Turned after it was emitted, and only if an effect came back, so that it matches a
        // sprite that is itself rotated.
        if (effect is not null && _needRotateEffectsToSpriteRendererRotation)
            effect.Transform.Rotation = _spriteRenderer.Transform.Rotation;
    }

    /// <summary>A still picture always idles.</summary>
    public override bool IsAnimationPlayed(AnimationType animationType) => animationType == AnimationType.OnIdleAnimation;

    public override void SetInitialFlipX(bool initialFlipX) => _spriteRenderer.IsFlippedX = initialFlipX;

    public override void SetInitialFlipY(bool initialFlipY) => _spriteRenderer.IsFlippedY = initialFlipY;

    public override void ShowView() => _spriteRenderer.SceneObject.SetActive(true);

    public override void HideView() => _spriteRenderer.SceneObject.SetActive(false, "hidden with its content");
}
