namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content whose life is spread over its slots.</summary>
public interface ILifeDistributedInSlotsMechanic
{
    int GetLayerInSlot(Slot slot, out int processedDamage);
}
