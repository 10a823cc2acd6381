/*
 * Splits the contents of one name into groups of cells that touch by their sides and share an ID.
 * Cells are first mapped to IDs, then a flood fill starts from each slot not yet reached.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Contents of one kind and number that lie side by side.</summary>
public sealed record Cluster(string ContentName, int Id, IReadOnlyList<Int2> Positions);

public static class ClusterValidationUtils
{
    /// <summary>In the order of their first slots.</summary>
    public static List<Cluster> GetClusters(LevelDesign design, string contentName)
    {
        var ids = new Dictionary<Int2, int>();
        foreach (var slot in design.slots)
            if (design.Area.IsItInclude(slot.position) && slot.HasContent(contentName, out var content) && content.TryGetId(out var id))
                ids[slot.position] = id;
        var clusters = new List<Cluster>();
        var found = new HashSet<Int2>();
        foreach (var slot in design.slots)
        {
            if (!ids.TryGetValue(slot.position, out var id) || !found.Add(slot.position))
                continue;
            List<Int2> positions = [slot.position];
            // The list is also the queue: it grows while the loop runs, which ends when no cell
            // brings new neighbours. Adding to found in the filter keeps a cell from being queued
            // twice.
            for (var i = 0; i < positions.Count; i++)
                positions.AddRange(SideUtils.Straight.Select(side => positions[i] + SideUtils.ToInt2(side))
                    .Where(next => ids.TryGetValue(next, out var other) && other == id && found.Add(next)).ToList());
            clusters.Add(new Cluster(contentName, id, positions));
        }
        return clusters;
    }
}
