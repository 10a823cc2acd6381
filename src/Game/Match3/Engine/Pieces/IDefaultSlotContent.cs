namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>An ordinary content, which may make way for a bonus.</summary>
public interface IDefaultSlotContent
{
    bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot);
}
