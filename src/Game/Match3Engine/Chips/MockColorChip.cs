namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>Holds the place of a colour chip until the whole field stands.</summary>
public sealed class MockColorChip : BaseChip
{
    /// <summary>Stays when the parameters have no colour.</summary>
    public void ChangeToColorChip(BaseSlotContent reference, List<LevelParameter> spawnParameters) => throw new NotImplementedException();

    public void ChangeToRandomColorChip(BaseSlotContent reference) => throw new NotImplementedException();
}
