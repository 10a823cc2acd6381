using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Remembers contents that merge into a bonus which will stay where it is, because nothing below it can give way. It would cover
/// their usual flight, so they take another.
/// </summary>
public sealed class BonusCombinationContents(FallingPathGetter fallingPathGetter, Slots slots, MovesFinder movesFinder)
{
    private readonly HashSet<BaseSlotContent> _contents = [];

    public void Clear() => _contents.Clear();

    /// <summary>Whether the content is one of them; it is forgotten with the answer.</summary>
    public bool Take(BaseSlotContent content) => _contents.Remove(content);

    public void OnBeforeExplodeSolution(Solution solution)
    {
        if (solution.Bomb is not null && solution.BombSlot is { } bombSlot && !CanFallFrom(bombSlot))
            _contents.UnionWith(solution.Contents);
    }

    private bool CanFallFrom(Slot bombSlot)
    {
        foreach (var position in fallingPathGetter.GetPathToBottomSlot(bombSlot) ?? [])
        {
            if (!slots.TryGetSlot(position, out var slot) || slot.Block is { IsChipBound: false })
                return false;
            if (slot.Chip is not { } chip
                || chip.Destroyable is { IsMarkedForDestroy: true }
                || movesFinder.ScanColorChipsSolutions(slot) is { Count: > 0 })
                return true;
        }
        return false;
    }
}
