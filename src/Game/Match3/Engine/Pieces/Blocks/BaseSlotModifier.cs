namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that changes the slot itself: a floor, water, a generator.</summary>
public abstract class BaseSlotModifier : BaseSlotContent
{
    public override bool IsBlockChipImpulse { get; set; }

    public override SlotContentData.Type SlotContentType => SlotContentData.Type.Modifier;

    /// <summary>Hits reach it as the floor of the slot.</summary>
    public virtual bool IsDestroyableFloor => false;

    /// <summary>Places the modifier at its full size.</summary>
    protected void SetContainer(Slot targetSlot)
    {
        SceneObject.SetParent(targetSlot.SceneObject);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        ParentSlot = targetSlot;
        targetSlot.AttachContent(this);
    }
}
