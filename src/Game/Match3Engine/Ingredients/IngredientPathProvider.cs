using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The way that an ingredient would take to its holder.</summary>
public sealed class IngredientPathProvider(Slots slots, IFallingTargetSlotProvider fallingTargetSlotProvider)
{
    /// <summary>From the first slot after the start to the holder's.</summary>
    public List<Int2> GetPathToIngredientHolder(Slot slot, bool isNoHolderException) => throw new NotImplementedException();

    public List<Int2> GetPathToIngredientHolder(Int2 position, bool isNoHolderException) => throw new NotImplementedException();
}
