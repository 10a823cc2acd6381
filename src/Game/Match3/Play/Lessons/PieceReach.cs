using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.AntiGravitation;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Knows which moves do something with the pieces that a lesson is about. Without pieces all do.</summary>
public sealed class PieceReach(Slots slots, IReadOnlyList<SceneObject> pieces)
{
    /// <summary>The cells of the pieces that the move reaches; none where it shows nothing of them. Bonuses are only used on what nothing else breaks.</summary>
    public List<Int2>? Find(Move move)
    {
        if (pieces.Count == 0 || pieces.Any(piece => Makes(move, piece)))
            return [];
        if (move.Solution.Contents.Any(content => content is IBomb) != pieces.Any(piece => piece.GetComponent<UskoStoneTile>() is not null))
            return null;
        List<Int2> matched = [.. FindMatched(move)];
        if (pieces.Any(piece => piece.GetComponent<Wall>() is not null) && IsAcrossWall(matched))
            return null;
        var reached = matched.SelectMany(position => pieces.SelectMany(piece => FindBeside(position, piece, move.Solution.Color)))
            .Concat(FindCounters(move.Solution.Color)).SelectMany(FindAllOfPiece).Distinct().ToList();
        return reached.Count > 0 ? reached : null;
    }

    /// <summary>Where that ends which sinks.</summary>
    public Int2[] FindBaskets(List<Int2> reached) =>
        [.. slots.All.Where(slot => slot.HasIngredientHolder() && reached.Exists(position => position.x == slot.X && slots[position]!.Chip is IngredientChip))
            .Select(slot => slot.position)];

    /// <summary>One mix stands for all of them.</summary>
    private static bool Makes(Move move, SceneObject piece) =>
        move.Solution.Bomb?.SceneObject == piece || (piece.GetComponent<BaseChipMix>() is not null && move.Solution.Contents is [IBomb, IBomb]);

    /// <summary>Where the chips of the match lie after the swap.</summary>
    private static IEnumerable<Int2> FindMatched(Move move) => move.Solution.Contents.Select(content => content.ParentSlot!.position)
        .Select(position => position == move.From ? move.To : position == move.To ? move.From : position);

    /// <summary>Walls hold up chips, not matches.</summary>
    private bool IsAcrossWall(List<Int2> matched) => matched.Exists(position =>
        SideUtils.Straight.Any(side => slots[position]!.IsMovementBlockedFromSide(side) && matched.Contains(position + SideUtils.ToInt2(side))));

    /// <summary>Matches reach them from anywhere.</summary>
    private IEnumerable<Int2> FindCounters(ItemColor color) => slots.All
        .Where(slot => slot.Block is UskoBlaster cannon && cannon.Color == color && pieces.Contains(cannon.Original)).Select(slot => slot.position)
        .Concat(ILiveContent.GetAll<Curtain>(curtain => curtain.TargetColor == color && pieces.Contains(curtain.Original))
            .SelectMany(curtain => curtain.OccupiedSlots).Select(slot => slot.position));

    private IEnumerable<Int2> FindBeside(Int2 matched, SceneObject piece, ItemColor color)
    {
        if (piece.GetComponent<Wall>() is not null)
            return SideUtils.Straight.Any(slots[matched]!.IsMovementBlockedFromSide) ? [matched] : [];
        if (piece.GetComponent<AntiGravitation>() is not null)
            return slots[matched]!.MainFallingSide != Side.Bottom ? [matched] : [];
        if (piece.GetComponent<Teleport>() is not null)
            return FindTeleportAbove(slots[matched]) is { Exit: { } exit, ParentSlot: { } entry } ? [exit.position, entry.position] : [];
        if (piece.GetComponent<BaseHiddenArea>() is not (null or Curtain))
            return SideUtils.Straight.Select(side => matched + SideUtils.ToInt2(side)).Where(position => slots[position] is { IsUnderHiddenArea: true });
        if (piece.GetComponent<UskoBarrelBlock>() is not null)
            return SideUtils.Straight.Select(side => matched + SideUtils.ToInt2(side))
                .Where(position => slots[position]?.Block is UskoBarrelBlock barrel && barrel.IsOpenTo(matched));
        return GetSides(piece).SelectMany(side => FindCells(slots[matched + SideUtils.ToInt2(side)], piece, color));
    }

    /// <summary>A piece on several slots is shown whole, unless each of its cells has a life of its own.</summary>
    private static IEnumerable<Int2> FindCells(Slot? slot, SceneObject piece, ItemColor color)
    {
        var found = slot?.GetContent().Find(content => content.Original == piece && !IsClosedTo(content, slot, color));
        return found is null ? []
            : found is IItemGridSize and not (IItemGridDynamicSize or ILifeDistributedInSlotsMechanic) ? found.GetSlotsPositions()
            : [slot!.position];
    }

    /// <summary>The player sees a large piece as a whole.</summary>
    private IEnumerable<Int2> FindAllOfPiece(Int2 position) =>
        slots[position]?.ItemGridSizeBlockerHitsInterceptor is BaseSlotContent piece ? piece.GetSlotsPositions() : [position];

    /// <summary>
    /// What has to sink moves only if something goes below it, what lies on the floor feels only what lies on it, and behind what hides them chips fall on.
    /// </summary>
    private static IEnumerable<Side> GetSides(SceneObject piece) =>
        piece.GetComponent<IngredientChip>() is not null ? [Side.Top]
        : piece.GetComponent<SlotHider>() is not null ? [Side.Top, Side.Bottom]
        : piece.GetComponent<NearMatchDamageReceiver>() is not null || piece.GetComponent<UskoColorCocktail>() is not null
            ? SideUtils.Straight
        : piece.GetComponent<IBomb>() is null ? [Side.Null]
        : [];

    private static bool IsClosedTo(BaseSlotContent content, Slot slot, ItemColor color) =>
        content is ITurnOffAble { IsTurnedOn: false }
        || content is UskoColorCocktail cocktail && !cocktail.IsColorWanted(color)
        || content is ILifeDistributedInSlotsMechanic cells && cells.GetLayerInSlot(slot, out _) < 1
        || content.GetComponent<NearColorMatchDamageReceiver>() is not null && content is IColored colored && colored.Color != color;

    /// <summary>The one from which chips would fall into the slot.</summary>
    private static Teleport? FindTeleportAbove(Slot? slot)
    {
        while (slot.Exists() && !slot.IsTeleportExit)
            slot = slot[Side.Top];
        return slot.OrNone()?.ConnectedTeleport;
    }
}
