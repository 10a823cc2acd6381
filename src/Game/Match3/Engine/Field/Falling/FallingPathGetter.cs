namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The way that a chip falls from a slot to the bottom.</summary>
public sealed class FallingPathGetter(IFallingTargetSlotProvider fallingTargetSlotProvider)
{
    /// <summary>Without the slot itself; none where the way ends before the bottom.</summary>
    public List<Int2>? GetPathToBottomSlot(Slot slot)
    {
        var path = new List<Int2>();
        var passed = new HashSet<Slot> { slot };
        for (var current = slot; !IsBottomSlot(current);)
        {
            if (GetNext(current).OrNone() is not { } next)
                return null;
            path.Add(next.position);
            if (!passed.Add(next))
                break;
            current = next;
        }
        return path;
    }

    public bool IsBottomSlot(Slot slot) => slot.falling.Values.All(next => !next.Exists());

    private Slot? GetNext(Slot slot) => slot.IsTeleportEnter
        ? slot.FindModifier<Teleport>()?.Exit
        : fallingTargetSlotProvider.GetFallBlockerSlotFromProperDirection(slot) ?? slot.falling.Values.FirstOrDefault(next => next.Exists());
}
