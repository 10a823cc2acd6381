namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What occupies a slot.</summary>
public interface ISlotContent
{
    Slot? ParentSlot { get; set; }
}
