using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks for a bonus that the player has never used, because a lesson or luck has just made the first one, and takes a move that uses it.</summary>
public sealed class FindNewBonus : LessonMoveConditionTask
{
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    /// <summary>The key of what there is to be said about it.</summary>
    public TaskParameter<string> Words { get; set; } = new();

    /// <summary>Where the bonus flies to, if it does.</summary>
    public TaskParameter<List<Int2>> Goal { get; set; } = new();

    protected override bool OnCheck()
    {
        if (CurrentTutorial.FindUses().Where(tutorial => !_cutScenesSaves.WasCutSceneShown(tutorial.UseLocalizationKey)).ToList() is not { Count: > 0 } tutorials)
            return false;
        var wantedColors = FindWantedColors();
        var uses = FindMoves().Where(IsPlainUse).OrderByDescending(move => IsWanted(move.Solution.Contents[^1])).ToList();
        foreach (var tutorial in tutorials)
        {
            var pieces = FindPieces(tutorial);
            if (uses.FindIndex(move => pieces.Contains(move.Solution.Contents[0].Original!)) is not (>= 0 and var index))
                continue;
            var goal = uses[index].Solution.Contents[0] is IBoomerang ? FindGoal(uses[index].From) : [];
            Save(uses[index], goal);
            Goal.Set(Blackboard, goal);
            Words.Set(Blackboard, tutorial.UseLocalizationKey);
            return true;
        }
        return false;

        bool IsWanted(BaseSlotContent content) => content.Colored is { } colored && wantedColors.Contains(colored.Color);

        // The farther it flies, the better it is seen.
        List<Int2> FindGoal(Int2 from) =>
        [
            .. Slots.All.Where(slot => slot.GetTopContent() is { } content && IsWanted(content))
                .OrderByDescending(slot => Vector2.Distance((Vector2)slot.position, (Vector2)from)).Select(slot => slot.position).Take(1),
        ];
    }

    /// <summary>Most are tapped. One is swapped with a chip, whose colour it takes.</summary>
    private static bool IsPlainUse(Move move) => move.Solution.Contents switch
    {
        [IRainbowBallBomb, { Colored: not null } and not IBomb] => true,
        [IRainbowBallBomb, ..] => false,
        [IBomb] => move.From == move.To,
        _ => false,
    };
}
