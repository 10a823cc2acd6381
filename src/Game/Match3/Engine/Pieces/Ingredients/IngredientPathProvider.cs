using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The way that an ingredient would take to its holder.</summary>
public sealed class IngredientPathProvider(Slots slots, IFallingTargetSlotProvider fallingTargetSlotProvider)
{
    private readonly HashSet<Slot> _visited = [];

    /// <summary>From the first slot after the start to the holder's.</summary>
    public List<Int2> GetPathToIngredientHolder(Slot slot, bool isNoHolderException)
    {
        var path = new List<Int2>();
        _visited.Clear();
        for (var current = slot; !current.HasIngredientHolder();)
        {
            // Teleports may lead back up the same way, and then no holder lies on it.
            if (!_visited.Add(current) || GetNext(current) is not { } next)
            {
                if (isNoHolderException)
                    Log.Error($"#IngredientPathProvider# {slot} has no path to IngredientHolder");
                return [];
            }
            path.Add(next.position);
            current = next;
        }
        return path;
    }

    public List<Int2> GetPathToIngredientHolder(Int2 position, bool isNoHolderException)
    {
        if (slots.TryGetSlot(position, out var slot))
            return GetPathToIngredientHolder(slot, isNoHolderException);
        Log.Error($"No slot at {position}");
        return [];
    }

    private Slot? GetNext(Slot slot)
    {
        if (slot.IsTeleportEnter)
            return slot.FindModifier<Teleport>()?.Exit.OrNone();
        return fallingTargetSlotProvider.GetFallBlockerSlotFromProperDirection(slot).OrNone()
            ?? slot.falling.Values.FirstOrDefault(target => target.Exists());
    }
}
