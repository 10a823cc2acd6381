using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>A plain chip of one colour.</summary>
public sealed class SimpleChip
    : BaseChip, IColoredMatchable, IDestroyable, IDefaultSlotContent, IDefaultChip, INeedToBeSetup, ISpriteRendererLayerModifiable,
        IHasDummyView, ICarpetFillableContent
{
    [Authored] private List<SpriteRenderer> _spriteRenderers = [];
    [Authored] private int _destroyReward = 0;

    public ItemColor Color { get; set; }

    public int DestroyReward => IsWithoutReward ? 0 : _destroyReward;

    public bool IsMarkedForDestroy { get; set; }

    public bool CanFillSlotWithCarpet => IsMarkedForDestroy || IsDestroying;

    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => true;

    public override SlotContentData GetSlotContentData(Slot fromSlot) => throw new NotImplementedException();

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => Repaint(info[LevelItemAttributes.COLOR].ItemColor);

    public void OnSetup(Slot slot) => throw new NotImplementedException();

    public void InitDummyView(SlotContentData info) => Repaint(info[LevelItemAttributes.COLOR].ItemColor);

    public void Repaint(ItemColor color) => throw new NotImplementedException();

    public void SetLayerImage(SortingLayerAndOrder layerBinder) => throw new NotImplementedException();

    public override void HideDestroyAnimation() => throw new NotImplementedException();

    public IEnumerator Destroying() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
