using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Bursts when anything is destroyed at one of its two ends, so that rows of barrels go off one after the other.</summary>
public sealed class UskoBarrelBlock : BaseBlock, INeedToBeSetup, IDestroyable
{
    [Authored] private Transform? _viewTransform = null;
    [Authored] private ITweenSequenceData? _pressTween = null;
    private bool _isHorizontal;

    public int DestroyReward => 0;

    public bool IsMarkedForDestroy { get; set; }

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        _isHorizontal = info[LevelItemAttributes.IS_HORIZONTAL].Bool;
        _viewTransform?.LocalRotation = new Vector3(0, 0, _isHorizontal ? 90 : 0);
    }

    public void OnSetup(Slot slot)
    {
    }

    /// <summary>Whether the barrel has an end there.</summary>
    public bool IsOpenTo(Int2 position) =>
        ParentSlot is { position: var own } && own.FourSideDistanceTo(position) == 1 && (own.y == position.y) == _isHorizontal;

    /// <summary>All that is seen of its end is its effect.</summary>
    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        yield break;
    }

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        Wobble();
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        Wobble();
        return base.StartGlitting(onComplete);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.IS_HORIZONTAL].Bool = _isHorizontal;
        return data;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnSlotContentDestroyedEffectStarted;
    }

    protected override void OnDisable()
    {
        Match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnSlotContentDestroyedEffectStarted;
        base.OnDisable();
    }

    private void OnSlotContentDestroyedEffectStarted(BaseSlotContent destroyed, HitInfo hit)
    {
        // A barrel that bursts already would pass the hit on to what lies below it.
        if (ContentLife > 0 && destroyed.ParentSlot.OrNone() is { } slot && IsOpenTo(slot.position))
            ParentSlot!.HitAndShowScoreEffect(HitReason.Unknown, hit.Killer);
    }

    private void Wobble()
    {
        if (_viewTransform is not null)
            _pressTween?.CreateTweenSequence(_viewTransform).Play(0);
    }
}
