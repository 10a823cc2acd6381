/*
 * The ordinary coloured chip: it opts into matching, hitting neighbours and filling carpet, which
 * its base leaves off or does not offer. Drawing goes through an optional view, and the members
 * that forward to it do nothing or return null when there is none. Destruction has a mark, a
 * killer slot and a fast variant, all kept on the chip. OnSetup clears the mark when the chip is
 * placed.
 */
using System.Collections;
using Engine.Animation;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The chip of the game: one colour, matched with its like.</summary>
public class ColorChip
    : BaseChip, IColoredMatchable, IDestroyable, IDefaultSlotContent, IDefaultChip, INeedToBeSetup, ISpriteRendererLayerModifiable,
        IHasDummyView, ICarpetFillableContent, IChargeable
{
    [Authored] private ColorChipView? _view = null;
    /// <summary>
    /// The authored amount; DestroyReward decides whether it is paid.
    /// </summary>
    [Authored] private int _destroyReward = 0;
    [Authored] private float _chargingScale = 0;
    [Authored] private float _chargingScaleDuration = 0;
    [Authored] private float _chargingImpulsePower = 0;
    [Authored] private float _chargingImpulsePeriod = 0;
    [Authored] private float _fastDestroyingDuration = 0;
    [Authored] private ITweenSequenceData? _fastDestroyingHitFirstStageTween = null;

    /// <summary>By the side on which the chip lies.</summary>
    [Authored] private Dictionary<Side, ITweenSequenceData> _moveChipCustomClips = [];

    /// <summary>
    /// Optional, like the other tween clips of this chip, and null until authored.
    /// </summary>
    [Authored] private ITweenSequenceData? _moveChipInCenterOfSolutionTweenClip = null;

    public ItemColor Color
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>
    /// With _destroyReward at 50 the result is 50, or 0 while IsWithoutReward is set. The field
    /// itself stays untouched, so clearing the flag brings the 50 back.
    /// </summary>
    public int DestroyReward => IsWithoutReward ? 0 : _destroyReward;

    /// <summary>
    /// Can be set from outside, and stays set until someone resets it or OnSetup runs.
    /// </summary>
    public bool IsMarkedForDestroy { get; set; }

    /// <summary>The slot of the bomb that counted the chip as its own.</summary>
    public Slot? KillerSlot { get; set; }

    public bool IsFastDestroyingEnabled { get; set; }

    public bool CanFillSlotWithCarpet => true;

    /// <summary>
    /// Turns on what BaseChip leaves off; without it the chip would count as not matchable.
    /// </summary>
    public override bool IsMatchable => true;

    public override bool IsHittingVulnerableToNearMatchContents => true;

    /// <summary>
    /// Null when there is no view, and also when the view has no animator, so callers have to
    /// check.
    /// </summary>
    public override BaseContentAnimator? Animator => _view?.Animator;

    public override float FirstStageDestroyingDuration => throw new NotImplementedException();

    public override float SecondStageDestroyingDuration => throw new NotImplementedException();

    protected override bool IsHitFirstStageWaitEnabled => throw new NotImplementedException();

    /// <summary>
    /// Hands the view to the base class as the thing whose alpha can be set, so the base needs no
    /// knowledge of ColorChipView.
    /// </summary>
    protected override IAlfaSettable? AlfaSettable => _view;

    public override void Initialize() => throw new NotImplementedException();

    public virtual void Repaint(ItemColor color) => throw new NotImplementedException();

    /// <summary>
    /// Ignores both arguments: neither the level nor the slot settings can refuse a colour chip.
    /// </summary>
    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => true;

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    /// <summary>
    /// A mark left from before would make a newly placed chip look as if it were already being
    /// destroyed. The slot is not used.
    /// </summary>
    public void OnSetup(Slot slot) => IsMarkedForDestroy = false;

    public void InitDummyView(SlotContentData info) => throw new NotImplementedException();

    /// <summary>
    /// Without a view the request is dropped silently and not kept for later.
    /// </summary>
    public void SetLayerImage(SortingLayerAndOrder layerBinder) => _view?.SetLayerImage(layerBinder);

    public override void HideDestroyAnimation() => throw new NotImplementedException();

    public override void ShowView() => throw new NotImplementedException();

    public override void HideView() => throw new NotImplementedException();

    /// <summary>
    /// Serves the tutorial idle hint too, because the base version of that hint calls this method.
    /// </summary>
    public override void PlayHintIdle() => throw new NotImplementedException();

    public override void PlayHintMove(Vector3 from, Vector3 to) => throw new NotImplementedException();

    /// <summary>Grows and shakes while a bonus charges the chip.</summary>
    public void PlayCharging() => throw new NotImplementedException();

    public void StopCharging() => throw new NotImplementedException();

    public IEnumerator Destroying() => throw new NotImplementedException();

    /// <summary>
    /// Depends on both ends of the move and may return null, in which case there is no clip to
    /// play.
    /// </summary>
    public ITweenSequenceData? GetMoveChipInCenterOfSolutionTweenClip(Vector3 fromPosition, Vector3 toPosition) =>
        throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected override IEffect? PlayDestroyEffect() => throw new NotImplementedException();

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot) => throw new NotImplementedException();

    protected override void PlayHitSecondStage(HitInfo hit) => throw new NotImplementedException();
}
