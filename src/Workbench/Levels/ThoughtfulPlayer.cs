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

/// <summary>
/// Plays as an attentive player does: takes most of what the goals ask for, makes and mixes bonuses, and sees what falls together
/// and what the next move could be.
/// </summary>
public sealed class ThoughtfulPlayer
{
    /// <summary>In chips that a goal asks for.</summary>
    private const float WorthOfNewBonus = 4;
    private const float WorthOfMix = 6;

    /// <summary>The next move is not certain: new chips may spoil it, or bring a better one.</summary>
    private const float ShareOfNextMove = 0.5f;

    private readonly Slots _slots;
    private readonly FieldSketch _field;

    /// <summary>How many chips of a colour the goals, the curtains and the cannons still ask for.</summary>
    private readonly Dictionary<ItemColor, int> _colors = [];

    private readonly BlowBombGoal[] _bonusGoals;
    private readonly PiecesInSight _pieces;

    /// <summary>The highest ingredient of each column, which sinks when something below it goes.</summary>
    private readonly Dictionary<int, int> _ingredients;

    private ThoughtfulPlayer(Container services)
    {
        var session = services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;
        _slots = services.Resolve<Slots>();
        _field = new FieldSketch(_slots);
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

    /// <summary>Of equally good moves the lowest, because more falls after it.</summary>
    public static Move ChooseMove()
    {
        var player = new ThoughtfulPlayer(LevelGame.Services);
        return RandomPlayer.FindMoves().OrderByDescending(player.Rate).ThenBy(move => move.From.y).First();
    }

    private float Rate(Move move)
    {
        var field = _field.Clone();
        field.Swap(move.From, move.To);
        var matched = FindMatched(move);
        var exploded = FindExploded(move);
        var worth = RateBonuses(move) + _pieces.RateMatch(matched, position => field[position]) + _pieces.RateExplosion(exploded);
        worth += RateCleared(field, [.. matched, .. exploded]);
        field.Clear([.. matched, .. exploded]);
        for (var lines = field.FindLines(); lines.Count > 0; lines = field.FindLines())
        {
            worth += RateMatch(field, lines);
            field.Clear(lines);
        }
        return worth + ShareOfNextMove * field.RateNextSwap(line => RateMatch(field, line) + (line.Count > FieldSketch.ShortestLine ? WorthOfNewBonus : 0));
    }

    private float RateBonuses(Move move)
    {
        var worth = move.Solution.Bomb is { } newBonus ? WorthOfNewBonus + RateForGoals(newBonus) : 0;
        var used = FindUsedBonuses(move).ToList();
        return worth + used.Sum(bonus => RateForGoals(bonus.Chip)) + (used.Count > 1 ? WorthOfMix : 0);
    }

    private float RateForGoals(BaseChip bonus) => WorthOfNewBonus * _bonusGoals.Count(goal =>
        goal.TargetBomb is null || goal.TargetBomb.GetType() == bonus.GetType());

    private float RateMatch(FieldSketch field, HashSet<Int2> line) => RateCleared(field, line) + _pieces.RateMatch(line, position => field[position]);

    /// <summary>What it brings to clear these slots. The colour that most is left of counts most, and no colour more than is left.</summary>
    private float RateCleared(FieldSketch field, HashSet<Int2> cleared)
    {
        var most = _colors.Values.DefaultIfEmpty(0).Max();
        return cleared.Count(position => _ingredients.TryGetValue(position.x, out var height) && position.y < height)
            + cleared.GroupBy(position => field[position]).Sum(color =>
                _colors.GetValueOrDefault(color.Key) is > 0 and var left ? Math.Min(left, color.Count()) * (1 + (float)left / most) / 2 : 0);
    }

    /// <summary>The slots whose chips match, as the field is after the swap.</summary>
    private static HashSet<Int2> FindMatched(Move move)
    {
        var matched = new HashSet<Int2>();
        foreach (var content in move.Solution.Contents ?? [])
            if (content is not IBomb && content.ParentSlot is { position: var position })
                matched.Add(position == move.From ? move.To : position == move.To ? move.From : position);
        return matched;
    }

    private HashSet<Int2> FindExploded(Move move)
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
    private IEnumerable<(BaseChip Chip, BaseChip? Partner)> FindUsedBonuses(Move move)
    {
        var (first, second) = (_slots[move.From]!.Chip, _slots[move.To]!.Chip);
        if (first is IBomb)
            yield return (first, second);
        if (second is IBomb && move.From != move.To)
            yield return (second, first);
    }
}
