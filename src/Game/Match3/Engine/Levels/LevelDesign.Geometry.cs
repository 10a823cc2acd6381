namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where the slots lie and how they hang together.</summary>
public sealed partial class LevelDesign
{
    /// <summary>Makes the field as large as the rectangle around its slots.</summary>
    public void DetermineFieldSize()
    {
        if (slots.Count == 0)
            return;
        var largest = new Int2(slots.Max(slot => slot.position.x), slots.Max(slot => slot.position.y));
        fieldSize = largest - GetOffset() + Int2.One;
    }

    /// <summary>The smallest column and row in use.</summary>
    public Int2 GetOffset() => new(
        slots.Select(slot => slot.position.x).Append(int.MaxValue).Min(),
        slots.Select(slot => slot.position.y).Append(int.MaxValue).Min());

    /// <summary>Moves the slots and the hidden areas into the lower left corner. What extensions say of slots stays.</summary>
    public void MinimizeSlotsPositions()
    {
        if (slots.Count == 0)
            return;
        var offset = GetOffset();
        foreach (var slot in slots)
            slot.position -= offset;
        foreach (var area in hiddenAreas)
            area.Position -= offset;
    }

    /// <summary>
    /// The parts of the field, numbered from 1, between which there is no way over neighbouring slots.
    /// Slots that hold one of the separating contents belong to none.
    /// </summary>
    public Dictionary<int, List<SlotSettings>> GetSeparatedZones(IReadOnlyCollection<string> separatingContentNames)
    {
        var zones = new Dictionary<int, List<SlotSettings>>();
        var open = new Dictionary<Int2, SlotSettings>();
        foreach (var slot in slots)
            if (!IsSlotOnPositionHasSeparatingContent(slot.position.x, slot.position.y, separatingContentNames))
                open.TryAdd(slot.position, slot);

        foreach (var start in open.Keys.OrderBy(position => position.x).ThenBy(position => position.y).ToList())
            if (open.ContainsKey(start))
                Fill(start, zones[zones.Count + 1] = []);
        return zones;

        void Fill(Int2 position, List<SlotSettings> zone)
        {
            if (!open.Remove(position, out var slot))
                return;
            zone.Add(slot);
            foreach (var side in SideUtils.All)
                Fill(position + SideUtils.ToInt2(side), zone);
        }
    }

    public bool IsSlotOnPositionHasSeparatingContent(int x, int y, IReadOnlyCollection<string> names) =>
        TryGetSlotSettings(x, y, out var slot) && slot.content.Exists(item => names.Contains(item.name));
}
