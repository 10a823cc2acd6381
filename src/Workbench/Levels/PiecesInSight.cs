using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>
/// What stands on the field beside plain chips, and what it is worth to reach it. Who adds a piece that breaks in a way of its own, or that is worth
/// more than others, says so here.
/// </summary>
internal sealed class PiecesInSight
{
    /// <summary>In chips that a goal asks for.</summary>
    private const float WorthOfWantedHit = 2;
    private const float WorthOfOtherHit = 0.5f;
    private const float WorthOfLastChance = 2;
    private const float WorthOfCoveredSlot = 1.5f;

    private const string MosaicName = "Mosaic";
    private const string BottleName = "MosaicBottle";
    private const string WateringCanName = "WateringCan";
    private const string SunName = "Sun";
    private const string SunflowerName = "Sunflower";
    private const string GrassName = "Daisies";
    private const string CactusName = "Cactus";

    private readonly Slots _slots;
    private readonly HashSet<string> _wanted;
    private readonly List<FillGoal> _fillGoals;

    public PiecesInSight(Slots slots, List<BaseLevelGoal> goals)
    {
        _slots = slots;
        // A cactus takes hits only while a goal asks for its flowers.
        _wanted = [CactusName, .. goals.Where(goal => !goal.IsComplete()).SelectMany(goal => goal.GetTargetRelatedContent())];
        // Bottles hold the paint of a mosaic.
        if (_wanted.Contains(MosaicName))
            _wanted.Add(BottleName);
        // A sleeping sun takes no hits, but the light of sunflowers.
        if (_wanted.Contains(SunName))
            _wanted.Add(SunflowerName);
        // What is lost lies below the grass.
        if (_wanted.Contains(HiddenObject.HIDDEN_OBJECT))
            _wanted.Add(GrassName);
        _fillGoals = [.. goals.OfType<FillGoal>().Where(goal => !goal.IsComplete())];
        if (_fillGoals.Count > 0)
            _wanted.Add(WateringCanName);
    }

    /// <summary>A match hits what lies under its chips, unless it is stone, and what stands beside them, and spreads water that it touches.</summary>
    public float RateMatch(IReadOnlyCollection<Int2> matched, Func<Int2, ItemColor> getColor)
    {
        var hit = new HashSet<(BaseSlotContent, Int2)>();
        foreach (var position in matched)
        {
            if (_slots[position]?.GetDestroyableFloorContent(1) is not UskoStoneTile)
                AddFloor(position, hit);
            foreach (var beside in SideUtils.Straight.Select(side => position + SideUtils.ToInt2(side)))
                if (FindPiece(beside) is { } piece && BreaksBeside(piece, position, getColor(position)))
                    Add(piece, beside, hit);
        }
        var allBeside = matched.SelectMany(position => SideUtils.Straight.Select(side => position + SideUtils.ToInt2(side)));
        return hit.Sum(target => RateHit(target.Item1)) + RateCovering(matched) + RateFields(allBeside);
    }

    /// <summary>An explosion hits what stands in its cells, and else what lies there.</summary>
    public float RateExplosion(IReadOnlyCollection<Int2> cells)
    {
        var hit = new HashSet<(BaseSlotContent, Int2)>();
        foreach (var position in cells)
            if (FindPiece(position) is { } piece)
                Add(piece, position, hit);
            else
                AddFloor(position, hit);
        return hit.Sum(target => RateHit(target.Item1)) + RateCovering(cells) + RateFields(cells);
    }

    private static bool BreaksBeside(BaseSlotContent piece, Int2 matched, ItemColor color) => piece.GetComponent<NearMatchDamageReceiver>() switch
    {
        null => piece is UskoColorCocktail cocktail && cocktail.IsColorWanted(color) || piece is UskoBarrelBlock barrel && barrel.IsOpenTo(matched),
        NearColorMatchDamageReceiver => piece is IColored { Color: var own } && own == color,
        _ => true,
    };

    private BaseSlotContent? FindPiece(Int2 position) => _slots[position]?.GetTopContent() switch
    {
        UskoShell { IsTurnedOn: false } or UskoSunArtifact { IsTurnedOn: false } => null,
        IImmortalHitTarget { NeedHit: true } and BaseSlotContent piece => piece,
        UskoLouvers louvers => louvers,
        IColoredMatchable or IBomb or IngredientChip or BaseSlotModifier or not IDestroyable => null,
        var piece => piece,
    };

    private void AddFloor(Int2 position, HashSet<(BaseSlotContent, Int2)> hit)
    {
        if (_slots[position]?.GetDestroyableFloorContent(1) is { } floor)
            hit.Add((floor, default));
    }

    /// <summary>Most pieces take one hit, however many of their slots it reaches. On belts each cell has a life of its own, or is empty.</summary>
    private void Add(BaseSlotContent piece, Int2 position, HashSet<(BaseSlotContent, Int2)> hit)
    {
        if (piece is not ILifeDistributedInSlotsMechanic cells)
            hit.Add((piece, default));
        else if (cells.GetLayerInSlot(_slots[position]!, out var damage) > damage)
            hit.Add((piece, position));
    }

    /// <summary>Stone breaks seldom enough that a bonus is well spent on a single one.</summary>
    private float RateHit(BaseSlotContent piece) =>
        (_wanted.Contains(piece.SceneObject.Name) ? WorthOfWantedHit : WorthOfOtherHit) * (piece is UskoStoneTile || IsGrowingBack(piece) ? WorthOfLastChance : 1);

    /// <summary>Whatever was taken off it before is lost unless it is hit again.</summary>
    private static bool IsGrowingBack(BaseSlotContent piece) =>
        piece.GetComponent<ComeBackLayerAdder>() is not null && piece is ILayered layered && layered.Layer < layered.GetLayerCount();

    /// <summary>Only the hits on one slot of an energy field add up, so the slot that has taken most is the one to go on with.</summary>
    private float RateFields(IEnumerable<Int2> touched)
    {
        var slots = touched.Select(position => _slots[position]).OfType<Slot>().ToHashSet();
        return ILiveContent.GetAll<UskoEnergyField>()
            .Sum(field => slots.Where(field.IsBoundarySlot).Select(slot => WorthOfOtherHit + field.GetBoundaryDamage(slot)).DefaultIfEmpty(0).Max());
    }

    private float RateCovering(IReadOnlyCollection<Int2> cells)
    {
        var reached = cells.Select(position => _slots[position]).OfType<Slot>().ToList();
        return WorthOfCoveredSlot * _fillGoals.Sum(goal =>
            reached.Exists(slot => slot.HasModifier(modifier => modifier.shortName == goal.Target?.shortName)) ? reached.Count(goal.IsGoalSlot) : 0);
    }
}
