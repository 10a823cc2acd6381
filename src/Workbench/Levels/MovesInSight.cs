using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>What the running level still asks for, and what a move would do for it at once.</summary>
internal sealed class MovesInSight
{
    private readonly Slots _slots;

    /// <summary>How many chips of a colour the goals, the curtains and the cannons still ask for.</summary>
    private readonly Dictionary<ItemColor, int> _colors = [];

    private readonly BlowBombGoal[] _bonusGoals;
    private readonly PiecesInSight _pieces;

    /// <summary>The highest ingredient of each column, which sinks when something below it goes.</summary>
    private readonly Dictionary<int, int> _ingredients;

    public MovesInSight(Container services)
    {
        var session = services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;
        _slots = services.Resolve<Slots>();
        Field = new FieldSketch(_slots);
        foreach (var (color, left) in session.GetGoals.OfType<ColorCollectionGoal>().SelectMany(goal => goal.ColorTarget))
            _colors[color] = left;
        foreach (var curtain in ILiveContent.GetAll<Curtain>())
            _colors[curtain.TargetColor] = _colors.GetValueOrDefault(curtain.TargetColor) + curtain.TargetCollectRemainedCount;
        foreach (var cannon in ILiveContent.GetAll<UskoBlaster>())
            _colors[cannon.Color] = _colors.GetValueOrDefault(cannon.Color) + Math.Max(0, cannon.TargetCollectRemainedCount);
        _bonusGoals = [.. session.GetGoals.OfType<BlowBombGoal>().Where(goal => !goal.IsComplete())];
        _pieces = new PiecesInSight(_slots, [.. session.GetGoals]);
        _ingredients = _slots.All.Where(slot => slot.Chip is IngredientChip)
            .GroupBy(slot => slot.X).ToDictionary(column => column.Key, column => column.Max(slot => slot.Y));
    }

    public FieldSketch Field { get; }

    /// <summary>How many goals ask for a bonus that this move makes or sets off.</summary>
    public int CountWantedBonuses(Move move) =>
        (move.Solution.Bomb is { } newBonus ? CountGoals(newBonus) : 0) + FindUsedBonuses(move).Sum(bonus => CountGoals(bonus.Chip));

    /// <summary>In chips that a goal asks for, with the field as it is after the swap.</summary>
    public float RateCells(FieldSketch field, HashSet<Int2> matched, HashSet<Int2> exploded) =>
        _pieces.RateMatch(matched, position => field[position]) + _pieces.RateExplosion(exploded) + RateCleared(field, [.. matched, .. exploded]);

    public float RateMatch(FieldSketch field, HashSet<Int2> line) => RateCleared(field, line) + _pieces.RateMatch(line, position => field[position]);

    /// <summary>The slots whose chips match, as the field is after the swap.</summary>
    public static HashSet<Int2> FindMatched(Move move)
    {
        var matched = new HashSet<Int2>();
        foreach (var content in move.Solution.Contents ?? [])
            if (content is not IBomb && content.ParentSlot is { position: var position })
                matched.Add(position == move.From ? move.To : position == move.To ? move.From : position);
        return matched;
    }

    public HashSet<Int2> FindExploded(Move move)
    {
        var exploded = new HashSet<Int2>();
        foreach (var (bonus, partner) in FindUsedBonuses(move))
            exploded.UnionWith(bonus switch
            {
                IBlowPatternProvider { BlowPattern: var pattern } => pattern.GetPoints(_slots, move.To),
                _ when partner is IColoredMatchable { Color: var color } => _slots.All.Where(slot => slot.Color == color).Select(slot => slot.position),
                _ => [move.To],
            });
        return exploded;
    }

    /// <summary>The bonuses that a move sets off, each with what it is swapped with.</summary>
    public IEnumerable<(BaseChip Chip, BaseChip? Partner)> FindUsedBonuses(Move move)
    {
        var (first, second) = (_slots[move.From]!.Chip, _slots[move.To]!.Chip);
        if (first is IBomb)
            yield return (first, second);
        if (second is IBomb && move.From != move.To)
            yield return (second, first);
    }

    private int CountGoals(BaseChip bonus) => _bonusGoals.Count(goal => goal.TargetBomb is null || goal.TargetBomb.GetType() == bonus.GetType());

    /// <summary>What it brings to clear these slots. The colour that most is left of counts most, and no colour more than is left.</summary>
    private float RateCleared(FieldSketch field, HashSet<Int2> cleared)
    {
        var most = _colors.Values.DefaultIfEmpty(0).Max();
        return cleared.Count(position => _ingredients.TryGetValue(position.x, out var height) && position.y < height)
            + cleared.GroupBy(position => field[position]).Sum(color =>
                _colors.GetValueOrDefault(color.Key) is > 0 and var left ? Math.Min(left, color.Count()) * (1 + (float)left / most) / 2 : 0);
    }
}
