namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that tells boomerangs what they find in its slot.</summary>
public interface IBoomerangCustomSlotTargetProvider
{
    BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot);
}
