/*
 * Tells the shared giver logic how many chips the cactuses may throw by looking up the batch's
 * colour in the level's colour goals. The first goal that lists the colour decides.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The cactuses of the level serve the goal that asks for their colour.</summary>
public sealed class CactusSystem(IMatch3Scene match3Scene, IMatch3SessionInfoModule sessionInfoModule, ChipsScatterer chipsScatterer, Slots slots)
    : ChipGiversSystem<UskoCactus>(match3Scene, sessionInfoModule, chipsScatterer, slots)
{
    protected override int? FindWantedCount(ScatterChipsParameters batch)
    {
        // If no goal lists the colour the result is null, and the base class then scatters
        // nothing.
        var color = GetCactusScatteredChipsColor(batch);
        return Goals.OfType<ColorCollectionGoal>().FirstOrDefault(goal => goal.ColorTarget.ContainsKey(color))?.ColorTarget[color];
    }

    protected override bool IsWanted(BaseChip chip, ScatterChipsParameters batch) => chip is IColored colored && colored.Color == GetCactusScatteredChipsColor(batch);

    /// <summary>
    /// A batch without a colour parameter, or with an empty one, counts as Unknown.
    /// </summary>
    private static ItemColor GetCactusScatteredChipsColor(ScatterChipsParameters batch) =>
        batch.ScatterChipLevelParameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown;
}
