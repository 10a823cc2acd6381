/*
 * Rates the moves that RandomPlayer finds by what the level's goals still ask for, and picks the
 * best. ChooseMove builds a new player for each choice, so colours, open bonus goals and
 * ingredient heights are read from the board as it stands. Rate adds up matched chips, a new bonus
 * and explosions, without playing the move or foreseeing what falls afterwards.
 */
using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Gallery.Levels;

/// <summary>Looks one move ahead, as an attentive player does: takes most of what the goals ask for, and makes and mixes bonuses.</summary>
public sealed class ThoughtfulPlayer
{
    /// <summary>In chips that a goal asks for.</summary>
    private const int WorthOfNewBonus = 4;
    /// <summary>
    /// Comes on top of what the two explosions are worth by themselves.
    /// </summary>
    private const int WorthOfMix = 6;

    private readonly Slots _slots;
    private readonly HashSet<ItemColor> _colors;
    private readonly BlowBombGoal[] _bonusGoals;

    /// <summary>The highest ingredient of each column, which sinks when something below it goes.</summary>
    private readonly Dictionary<int, int> _ingredients;

    private ThoughtfulPlayer(Container services)
    {
        var session = services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;
        _slots = services.Resolve<Slots>();
        _colors = [.. session.GetGoals.OfType<ColorCollectionGoal>().SelectMany(goal => goal.GetActiveColorTargets())];
        // Goals already met are left out, so they no longer make a bonus worth more.
        _bonusGoals = [.. session.GetGoals.OfType<BlowBombGoal>().Where(goal => !goal.IsComplete())];
        _ingredients = _slots.All.Where(slot => slot.Chip is IngredientChip)
            .GroupBy(slot => slot.X).ToDictionary(column => column.Key, column => column.Max(slot => slot.Y));
    }

    /// <summary>Of equally good moves the lowest, because more falls after it.</summary>
    public static Move ChooseMove()
    {
        var player = new ThoughtfulPlayer(Container.Root.Resolve<SceneContextRegistry>().Latest!.Container);
        // Needs at least one possible move, as First throws on an empty list.
        return RandomPlayer.FindMoves().OrderByDescending(player.Rate).ThenBy(move => move.From.y).First();
    }

    /// <summary>
    /// Three wanted chips that make a new bonus, which one open goal asks for, are worth 3 + 4 + 4
    /// = 11.
    /// </summary>
    private int Rate(Move move)
    {
        var worth = (move.Solution.Contents ?? []).Where(content => content is not IBomb).Count(content => IsWanted(content.ParentSlot));
        if (move.Solution.Bomb is { } newBonus)
            worth += WorthOfNewBonus + RateForGoals(newBonus);
        var (first, second) = (_slots[move.From]!.Chip, _slots[move.To]!.Chip);
        if (first is IBomb)
            worth += RateExplosion(first, move.To, second);
        // A move from a slot to itself sets off a single bonus; first and second are then the same
        // chip, which must not count twice.
        if (second is IBomb && move.From != move.To)
            worth += RateExplosion(second, move.To, first);
        return first is IBomb && second is IBomb && move.From != move.To ? worth + WorthOfMix : worth;
    }

    /// <summary>
    /// A bonus with a blow pattern counts the wanted slots it reaches, each once even if the
    /// pattern names it twice. Another bonus counts the wanted slots of its partner's colour, and
    /// with no coloured partner only the goals count.
    /// </summary>
    private int RateExplosion(BaseChip bonus, Int2 center, BaseChip? partner) => RateForGoals(bonus) + bonus switch
    {
        IBlowPatternProvider { BlowPattern: var pattern } => pattern.GetPoints(_slots, center).Distinct().Count(point => IsWanted(_slots[point])),
        _ when partner is IColoredMatchable { Color: var color } => _slots.All.Count(slot => slot.Color == color && IsWanted(slot)),
        _ => 0,
    };

    /// <summary>
    /// A goal without a target bonus accepts any kind; otherwise the type must be exactly the same,
    /// so a derived class doesn't count.
    /// </summary>
    private int RateForGoals(BaseChip bonus) => WorthOfNewBonus * _bonusGoals.Count(goal =>
        goal.TargetBomb is null || goal.TargetBomb.GetType() == bonus.GetType());

    /// <summary>
    /// Slots below an ingredient are wanted whatever they hold: with the highest one of a column at
    /// 5, those at 0 to 4 count. A point off the board gives null and counts nothing.
    /// </summary>
    private bool IsWanted(Slot? slot) =>
        slot is not null && (_colors.Contains(slot.Color) || _ingredients.TryGetValue(slot.X, out var height) && slot.Y < height);
}
