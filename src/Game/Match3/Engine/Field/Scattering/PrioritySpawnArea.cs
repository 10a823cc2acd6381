using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Marks a slot in the level file, and does nothing.</summary>
public sealed class PrioritySpawnArea : BaseSlotModifier, INeedToBeSetup
{
    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
    }

    public void OnSetup(Slot slot)
    {
    }
}
