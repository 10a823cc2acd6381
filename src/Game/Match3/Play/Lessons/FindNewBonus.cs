using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks for a bonus that the player has never used, or a pair, because a lesson or luck has just made the first one, and takes a move that uses it.</summary>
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
        var uses = FindMoves().OrderByDescending(move => IsWanted(move.Solution.Contents[^1])).ToList();
        foreach (var tutorial in tutorials)
        {
            var pieces = FindPieces(tutorial);
            if (uses.FindIndex(move => IsUseOf(pieces, move)) is not (>= 0 and var index))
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

    /// <summary>Most are tapped. One is swapped with a chip, whose colour it takes, and two with each other.</summary>
    private static bool IsUseOf(List<SceneObject> pieces, Move move) => move.Solution.Contents switch
    {
        [IBomb, IBomb] => pieces.Exists(piece => piece.GetComponent<BaseChipMix>() is not null),
        [IRainbowBallBomb, { Colored: not null }] => pieces.Contains(move.Solution.Contents[0].Original!),
        [IBomb and not IRainbowBallBomb] => move.From == move.To && pieces.Contains(move.Solution.Contents[0].Original!),
        _ => false,
    };
}
