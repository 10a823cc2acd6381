/*
 * Stands in a slot until it is told to become a colour chip, then adds a copy of the given
 * reference there and kills itself.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>Holds the place of a colour chip until the whole field stands.</summary>
public sealed class MockColorChip : BaseChip
{
    /// <summary>Stays when the parameters have no colour.</summary>
    public void ChangeToColorChip(BaseSlotContent reference, List<LevelParameter> spawnParameters)
    {
        // Without a real slot there is nowhere to put a chip, so the mock goes without a
        // successor.
        if (ParentSlot is not { IsImaginary: false } slot)
        {
            Kill();
            return;
        }
        // The last colour in the list wins: Red followed by Blue gives Blue. Unknown counts as no
        // colour.
        if (spawnParameters.FindLast(parameter => parameter.name == LevelItemAttributes.COLOR) is not { ItemColor: not ItemColor.Unknown and var color })
            return;
        Match3Field.Add(reference, slot, color);
        Kill();
    }

    public void ChangeToRandomColorChip(BaseSlotContent reference)
    {
        if (Match3Field.TryGetWeightedRandomChipParametersFromCurrentLevelGenerationPattern(out var parameters))
            ChangeToColorChip(reference, parameters);
        else
            Log.Exception(new InvalidOperationException(
                "#MockColorChip# Unable to ChangeToRandomColorChip because current selected level is null or does not contain " +
                "generator patterns with ColorChips"));
    }
}
