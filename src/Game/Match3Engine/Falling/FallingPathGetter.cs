namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The way that a chip falls from a slot to the bottom.</summary>
public sealed class FallingPathGetter(IFallingTargetSlotProvider fallingTargetSlotProvider)
{
    public List<Int2> GetPathToBottomSlot(Slot slot) => throw new NotImplementedException();

    public bool IsBottomSlot(Slot slot) => slot.falling.Values.All(next => !next.Exists());
}
