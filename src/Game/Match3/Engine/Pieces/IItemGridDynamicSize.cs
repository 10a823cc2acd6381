namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content of several cells that shrinks as it takes damage.</summary>
public interface IItemGridDynamicSize
{
    bool HasSlotAfterCurrentDamage(Slot slot, int reservedDamage);
}
