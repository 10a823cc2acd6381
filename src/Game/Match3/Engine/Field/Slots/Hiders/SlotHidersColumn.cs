namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Hiders that stand on one another.</summary>
public sealed class SlotHidersColumn(List<Slot> slotsFromBottom)
{
    public Slot TopSlot => slotsFromBottom[^1];

    public Slot BottomSlot => slotsFromBottom[0];

    public Slot? BelowBottomSlot => BottomSlot[Side.Bottom].OrNone();

    public int ChipsCount
    {
        get
        {
            var count = 0;
            foreach (var slot in slotsFromBottom)
                if (slot.Chip is not null)
                    count++;
            return count;
        }
    }

    /// <summary>Empty slots below that chips can fall into now.</summary>
    public int WaitingSlotsCount { get; set; }

    /// <summary>Lets chips in only as long as there is room for them below.</summary>
    public void OpenOrClose()
    {
        if (ChipsCount >= WaitingSlotsCount)
            Close();
        else
            TopSlot.RemoveFallingInSlotLocker(this);
    }

    public void Close() => TopSlot.AddFallingInSlotLocker(this);
}
