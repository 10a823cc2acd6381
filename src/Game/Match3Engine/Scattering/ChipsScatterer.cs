/*
 * Takes requests to spread chips from a parent slot, and keeps the rules on which slots may
 * receive them. A request carries its parameters, its source's name and an optional callback that
 * is given a list of strike effects. Slots can be blocked or preferred, and both calls tell apart
 * scatterers of the up slot from the rest by a flag. A chip without a place is reported through
 * OnUnableToScatterChip, so that its source can react.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Spreads chips over the field for contents that burst.</summary>
public sealed class ChipsScatterer(
    Content content,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    Slots slots,
    Match3Field match3Field,
    ColorChipHitterWithSlotDetach colorChipHitterWithSlotDetach,
    IMatch3ResourcesProvider match3ResourcesProvider,
    IngredientPathProvider ingredientPathProvider,
    IFieldActivity fieldActivity) : IInitializable, IDisposable
{
    /// <summary>Once for each chip that found no place: the source's name and place, and its parameters.</summary>
    public event Action<string, Vector3?, ScatterChipsParameters>? OnUnableToScatterChip;

    /// <summary>Colour chips that something flies to.</summary>
    public HashSet<ColorChip> TargetColorChips { get; } = [];

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    /// <summary>Done at the next fixed step.</summary>
    public void AddChipsToScatter(
        ScatterChipsParameters scatterChipsParameters, Slot parentSlot, string sourceContentName,
        Action<List<StrikeEffect>>? onScatterChips = null) => throw new NotImplementedException();

    public void ScatterChips() => throw new NotImplementedException();

    /// <summary>
    /// The blocker is the object on whose behalf the slot is closed. UnblockScatteringToSlot takes
    /// the same three arguments, so callers should keep the blocker and the flag they used.
    /// </summary>
    public void BlockScatteringToSlot(Slot slot, bool isOnlyForUpSlotScatterers, object blocker) => throw new NotImplementedException();

    public void UnblockScatteringToSlot(Slot slot, bool isOnlyForUpSlotScatterers, object blocker) => throw new NotImplementedException();

    /// <summary>
    /// Maps a slot to a set of blockers. Two different blockers on one slot stand side by side,
    /// while the same one added twice to a set is held once.
    /// </summary>
    public Dictionary<Slot, HashSet<object>> GetSlotsScatteringBlockersDictionary(bool isOnlyForUpSlotScatterers) =>
        throw new NotImplementedException();

    public bool IsScatteringBlockedByBlockers(Slot slot) => throw new NotImplementedException();

    /// <summary>
    /// Takes no blocker object, unlike the blocking calls, so a caller cannot sign its request and
    /// cannot be told from another by the arguments.
    /// </summary>
    public void ImproveScatteringPriorityToSlot(Slot slot, bool isOnlyForUpSlotScatterers) => throw new NotImplementedException();

    public void RemoveImproveScatteringPriorityFromSlot(Slot slot, bool isOnlyForUpSlotScatterers) => throw new NotImplementedException();

    public bool IsAnyChipScattering() => throw new NotImplementedException();
}
