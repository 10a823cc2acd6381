/*
 * Keeps its own count of closed clasps, _visualLayer, apart from the block's layers, and plays
 * tweens and effects for tap, hit, hint and end. Setup takes the count from the content info and
 * must come before hits, since OpenClasp uses the count as an index into _artifactElements. Body
 * and clasp clips go through PlayTweenClip into _parts, which setup resets and OnDestroy stops.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>A casket in which something shimmers. Each hit opens one of its clasps, from the last to the first.</summary>
public sealed class UskoAncientArtifactContentView : SpriteSlotContentViewWithDynamicMaterial
{
    private readonly PartTweens _parts = new();
    [Inject] private Content _content = null!;
    [Authored] private float _hintMaterialSpeed = 0;
    [Authored] private SpriteRenderer _backSpriteRenderer = null!;

    /// <summary>One for each layer.</summary>
    [Authored] private List<SceneObject> _artifactElements = [];

    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _hitEffect = null;
    [Authored] private bool _setHitEffectTransformArtifactElementTransform = false;
    [Authored] private Transform _transformTween = null!;
    [Authored] private ITweenSequenceData? _bodyHitTweenSequenceData = null;
    [Authored] private float _hitDuration = 0;
    [Authored] private ITweenSequenceData? _bodyTapTweenSequenceData = null;
    [Authored] private ITweenSequenceData? _bodyHintTweenSequenceData = null;
    [Authored] private float _hintDuration = 0;
    [Authored] private ITweenSequenceData? _bodyDestroyTweenSequenceData = null;
    [Authored] private ITweenSequenceData? _destroyElementTweenSequenceData = null;
    [Authored] private float _destroyElementDuration = 0;

    /// <summary>Clasps that are still closed.</summary>
    private int _visualLayer;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        // No info means no closed clasps, so the loop below hides all elements.
        _visualLayer = info?[LevelItemAttributes.LAYER].Int ?? 0;
        _parts.Reset();
        for (var i = 0; i < _artifactElements.Count; i++)
        {
            // The count is also the first hidden index: with three elements and a layer of 2,
            // elements 0 and 1 show and 2 is off.
            _artifactElements[i].SetActive(i < _visualLayer, "the casket has fewer clasps");
            var picture = _artifactElements[i].RequireComponent<SpriteRenderer>();
            // Only alpha goes back to 1; the tint stays. A view that is set up again thus shows
            // its clasps opaque, whatever alpha they were left with.
            picture.Color = picture.Color with { A = 1 };
        }
    }

    public override void OnViewClick(Action? onComplete)
    {
        base.OnViewClick(onComplete);
        PlayTweenClip(_bodyTapTweenSequenceData, ClickDuration, _transformTween, null);
        _content.EmitEffectAndPlay(_tapEffect, Transform.Parent, Transform.Position);
    }

    public override void OnViewHit(Action? onComplete) => OpenClasp(null);

    public override void OnViewHit(float forceDuration, Action? onComplete)
    {
        base.OnViewHit(forceDuration, onComplete);
        OpenClasp(onComplete);
    }

    public override void OnViewGlitting(Action? onComplete)
    {
        Start(Pulse(_hintMaterialSpeed, _hintDuration), AnimationType.OnGlittingAnimation);
        PlayTweenClip(_bodyHintTweenSequenceData, _hintDuration, _transformTween, null);
    }

    public override void OnViewDestroy(Action? onComplete)
    {
        base.OnViewDestroy(onComplete);
        PlayTweenClip(_bodyDestroyTweenSequenceData, 0, _transformTween, null);
    }

    protected override void ApplyOffset(float offset)
    {
        base.ApplyOffset(offset);
        // Done after the base call, so that the back sprite takes the values the front renderer
        // has once the offset is applied.
        _backSpriteRenderer.Values = SpriteRenderer.Values;
    }

    protected override void OnDestroy()
    {
        _parts.Stop();
        base.OnDestroy();
    }

    private void OpenClasp(Action? onComplete)
    {
        PlayTweenClip(_bodyHitTweenSequenceData, _hitDuration, _transformTween, null);
        // The body's clip plays even with no clasp left, but an index of -1 must not reach the
        // list.
        if (_visualLayer < 1)
            return;
        // Lowered before the lookup, because the last closed clasp sits one below the count: from
        // 2, the count becomes 1 and element 1 opens.
        _visualLayer--;
        var clasp = _artifactElements[_visualLayer].Transform;
        PlayTweenClip(_destroyElementTweenSequenceData, _destroyElementDuration, clasp, onComplete);
        _content.EmitEffectAndPlay(
            _hitEffect, Transform.Parent, _setHitEffectTransformArtifactElementTransform ? clasp.Position : Transform.Position);
    }

    private void PlayTweenClip(ITweenSequenceData? sequenceData, float duration, Transform target, Action? onComplete)
    {
        if (sequenceData is null)
            return;
        // The length is written into the sequence data itself, so it has to be set before the part
        // is made from it; data without a DurationValueObject is played as it is.
        if (sequenceData.GetValueObject<DurationValueObject>() is { } length)
            length.Duration = new Duration(duration);
        var tween = _parts.Play(new TweenAnimationPart(sequenceData, target));
        if (onComplete is not null)
            tween.OnComplete(onComplete);
    }
}
