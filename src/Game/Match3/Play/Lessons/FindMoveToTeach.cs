using Engine.Graphs;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether the board has a move that shows what is new in the player's level. The plainest of them is left on the blackboard.</summary>
public sealed class FindMoveToTeach : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private MechanicUniversalTutorialsConfig _mechanicUniversalTutorialsConfig = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private MovesFinder _movesFinder = null!;
    [Inject] private Slots _slots = null!;

    public TaskParameter<Int2> From { get; set; } = new();

    public TaskParameter<Int2> To { get; set; } = new();

    /// <summary>Where the chips lie that match.</summary>
    public TaskParameter<Int2[]> Match { get; set; } = new();

    /// <summary>All that the player should look at.</summary>
    public TaskParameter<Int2[]> Scene { get; set; } = new();

    /// <summary>What the player is to move.</summary>
    public TaskParameter<Transform> Mover { get; set; } = new();

    protected override bool OnCheck()
    {
        if (_mechanicUniversalTutorialsConfig.GetMechanicTutorialData(_levelsChart.MainGameStage.CurrentValue) is not { } tutorial)
            return false;
        List<SceneObject> pieces = [.. tutorial.HighlightedMechanicsReferences.Select(_assets.GetAsset).OfType<SceneObject>()];
        var wantedColors = FindWantedColors();
        var lessons = FindMoves().Select(move => (Move: move, Reached: FindReached(move, pieces)))
            .Where(lesson => lesson.Reached is not null)
            .OrderByDescending(lesson => wantedColors.Contains(lesson.Move.Solution.Color))
            .ThenBy(lesson => lesson.Move.Potencial)
            .ToList();
        if (lessons.Count == 0)
            return false;
        Save(lessons[0].Move, lessons[0].Reached!);
        return true;
    }

    private void Save(Move move, IReadOnlyCollection<Int2> pieces)
    {
        Int2[] match = [.. move.Solution.Contents.Select(content => content.ParentSlot!.position)];
        // A finger drags what completes the match, not what makes way for it.
        var isReverse = !match.Contains(move.From);
        From.Set(Blackboard, isReverse ? move.To : move.From);
        To.Set(Blackboard, isReverse ? move.From : move.To);
        Match.Set(Blackboard, match);
        Scene.Set(Blackboard, [.. match.Append(move.From).Append(move.To).Concat(pieces).Distinct()]);
        Mover.Set(Blackboard, _slots[From.Get(Blackboard)]!.GetTopContent()!.Transform);
    }

    /// <summary>Looking for moves must not change what comes.</summary>
    private IEnumerable<Move> FindMoves()
    {
        var moves = new List<Move>();
        var search = _movesFinder.FindMovesRoutine(moves, framesCount: 0);
        while (search.MoveNext())
        {
        }
        return moves.Where(move => move.Potencial > 0 && move.From != move.To);
    }

    /// <summary>The cells of the pieces that the move reaches; none where it shows nothing of them.</summary>
    private List<Int2>? FindReached(Move move, List<SceneObject> pieces)
    {
        if (pieces.Count == 0 || pieces.Exists(piece => Makes(move, piece)))
            return [];
        var reached = FindMatched(move).SelectMany(position => pieces.SelectMany(piece => FindBeside(position, piece))).Distinct().ToList();
        return reached.Count > 0 ? reached : null;
    }

    /// <summary>One mix stands for all of them.</summary>
    private static bool Makes(Move move, SceneObject piece) =>
        move.Solution.Bomb?.SceneObject == piece || (piece.GetComponent<BaseChipMix>() is not null && move.Solution.Contents is [IBomb, IBomb]);

    /// <summary>Where the chips of the match lie after the swap.</summary>
    private static IEnumerable<Int2> FindMatched(Move move) => move.Solution.Contents.Select(content => content.ParentSlot!.position)
        .Select(position => position == move.From ? move.To : position == move.To ? move.From : position);

    private IEnumerable<Int2> FindBeside(Int2 matched, SceneObject piece)
    {
        if (piece.GetComponent<IBomb>() is not null)
            return [];
        if (piece.GetComponent<Wall>() is not null)
            return SideUtils.Straight.Any(_slots[matched]!.IsMovementBlockedFromSide) ? [matched] : [];
        if (piece.GetComponent<Teleport>() is not null)
            return FindTeleportAbove(_slots[matched]) is { Exit: { } exit, ParentSlot: { } entry } ? [exit.position, entry.position] : [];
        // What has to sink moves only if something goes below it.
        IEnumerable<Side> sides = piece.GetComponent<IngredientChip>() is null ? [Side.Null, .. SideUtils.Straight] : [Side.Top];
        return sides.Select(side => matched + SideUtils.ToInt2(side)).Where(position => _slots[position]?.HasContent(content => content.Original == piece) == true);
    }

    /// <summary>The one from which chips would fall into the slot.</summary>
    private static Teleport? FindTeleportAbove(Slot? slot)
    {
        while (slot.Exists() && !slot.IsTeleportExit)
            slot = slot[Side.Top];
        return slot.OrNone()?.ConnectedTeleport;
    }

    private HashSet<ItemColor> FindWantedColors() =>
    [
        .. _sessionInfoModule.CurrentSessionInfo!.GetGoals.OfType<ColorCollectionGoal>().SelectMany(goal => goal.ColorTarget.Keys),
        .. ILiveContent.GetAll<Curtain>().Select(curtain => curtain.TargetColor),
    ];
}
