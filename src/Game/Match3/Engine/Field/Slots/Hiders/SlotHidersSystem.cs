/*
 * Groups hidden slots into vertical columns and meters the chips that enter them from above.
 * Hiders register while the field is built, OnFieldCreated joins them into closed columns, and a
 * session change forgets everything. Each blocking update counts the empty slots a column can feed
 * and opens or closes its top; every chip that leaves below lowers that count. A second update
 * keeps scattered chips out of the slots under the columns.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets no more chips into a column of hidden slots than come out below.</summary>
public sealed class SlotHidersSystem(
    IMatch3SessionInfoModule match3SessionInfoModule,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    ChipsScatterer chipsScatterer) : IInitializable, IDisposable
{
    private readonly HashSet<SlotHider> _slotHiders = [];
    private readonly List<SlotHidersColumn> _columns = [];
    private readonly Dictionary<Slot, SlotHidersColumn> _columnsByBottomSlot = [];
    private HashSet<Slot> _hiddenSlots = [];

    public void Initialize()
    {
        match3SessionInfoModule.OnSessionInfoChanged += OnSessionInfoChanged;
        match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling += OnChipBeforeChangeParentSlotByFalling;
    }

    public void Dispose()
    {
        match3SessionInfoModule.OnSessionInfoChanged -= OnSessionInfoChanged;
        match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipBeforeChangeParentSlotByFalling;
    }

    /// <summary>To be called while the field is built.</summary>
    public void AddSlotHider(SlotHider slotHider) => _slotHiders.Add(slotHider);

    public void UpdateSlotHidersColumnBlockingForFalling(List<Slot> openedForFallingSlots)
    {
        if (_columns.Count == 0)
            return;
        foreach (var column in _columns)
            column.WaitingSlotsCount = 0;
        // Counts start from zero on each update. With three waiting slots and two chips inside,
        // the column lets one more in and then closes.
        foreach (var slot in openedForFallingSlots)
            if (slot.Chip is null && GetColumnAbove(slot) is { } column)
                column.WaitingSlotsCount++;
        foreach (var column in _columns)
            column.OpenOrClose();
    }

    /// <summary>Keeps thrown chips away from slots that hidden chips are about to fill.</summary>
    public void UpdateScatteringBlockersUnderHidersColumns()
    {
        foreach (var column in _columns)
        {
            // If chips cannot enter the first slot below, none further down can be reached either.
            var isOutOfReach = column.BelowBottomSlot is { } first && !fallingTargetSlotProvider.IsSlotAvailableForFallingChip(first);
            for (var slot = column.BelowBottomSlot; slot is not null; slot = slot[Side.Bottom].OrNone())
            {
                // The walk goes on past a closed slot, because blocks set by earlier updates
                // further down must be taken back.
                var isFallingPossible = fallingTargetSlotProvider.IsFallingInSlotPossible(slot, false, false);
                if (isFallingPossible && !isOutOfReach && slot.Chip is null)
                    chipsScatterer.BlockScatteringToSlot(slot, false, column);
                else
                    chipsScatterer.UnblockScatteringToSlot(slot, false, column);
                // Updated after the slot itself is handled, so a closed slot cuts off only what
                // lies beneath it.
                isOutOfReach |= !isFallingPossible;
            }
        }
    }

    /// <summary>
    /// Hiders have to be added after this and before OnFieldCreated, or they end up in no column.
    /// </summary>
    private void OnSessionInfoChanged(SessionInfo? session)
    {
        _slotHiders.Clear();
        _columns.Clear();
        _columnsByBottomSlot.Clear();
        _hiddenSlots.Clear();
    }

    private void OnFieldCreated(ILevelSession? session)
    {
        _hiddenSlots = _slotHiders.Select(hider => hider.ParentSlot.OrNone()).OfType<Slot>().ToHashSet();
        // A column starts at a hidden slot with no hidden slot beneath it, so each stack is built
        // once, from the bottom up.
        foreach (var bottom in _hiddenSlots.Where(slot => slot[Side.Bottom] is not { } below || !_hiddenSlots.Contains(below)))
        {
            var column = new List<Slot>();
            for (var slot = bottom; slot is not null && _hiddenSlots.Contains(slot); slot = slot[Side.Top])
                column.Add(slot);
            var added = new SlotHidersColumn(column);
            _columns.Add(added);
            _columnsByBottomSlot.Add(bottom, added);
            // Opened by the first step that finds room below.
            added.Close();
        }
    }

    /// <summary>The column whose chips reach the slot by falling straight down.</summary>
    private SlotHidersColumn? GetColumnAbove(Slot slot)
    {
        for (var above = slot[Side.Top].OrNone(); above is not null; above = above[Side.Top].OrNone())
        {
            // Only bottom slots are keys: an empty slot inside a passage meets a hidden slot that
            // is not a bottom, gets null and is not counted as waiting.
            if (_hiddenSlots.Contains(above))
                return _columnsByBottomSlot.GetValueOrDefault(above);
            if (!fallingTargetSlotProvider.IsFallingInSlotPossible(above, false, false))
                return null;
        }
        return null;
    }

    private void OnChipBeforeChangeParentSlotByFalling(BaseChip chip, Slot targetSlot)
    {
        foreach (var column in _columns)
        {
            if (column.BelowBottomSlot != targetSlot)
                continue;
            // One place below is now taken: three waiting slots and two counted chips become two
            // and two, which closes the column.
            column.WaitingSlotsCount--;
            column.OpenOrClose();
        }
    }
}
