using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks for the bonus that the level is about, unless the player was told about it before, and takes a move that uses it.</summary>
public sealed class FindNewBonus : LessonMoveConditionTask
{
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    /// <summary>The key of what there is to be said about it.</summary>
    public TaskParameter<string> Words { get; set; } = new();

    /// <summary>The key of what is said once it was used.</summary>
    public TaskParameter<string> Praise { get; set; } = new();

    /// <summary>Where the bonus flies to, if it does.</summary>
    public TaskParameter<List<Int2>> Goal { get; set; } = new();

    protected override bool OnCheck()
    {
        if (CurrentTutorial.Find() is not { UseLocalizationKey: { Length: > 0 } words } tutorial || _cutScenesSaves.WasCutSceneShown(words))
            return false;
        var wantedColors = FindWantedColors();
        var pieces = FindPieces(tutorial);
        if (FindMoves().Where(move => IsUseOf(pieces, move)).OrderByDescending(move => IsWanted(move.Solution.Contents[^1])).ToList() is not [var use, ..])
            return false;
        var goal = use.Solution.Contents[0] is IBoomerang ? FindGoal(use.From) : [];
        Save(use, goal);
        Goal.Set(Blackboard, goal);
        Words.Set(Blackboard, words);
        Praise.Set(Blackboard, tutorial.PraiseLocalizationKey);
        return true;

        bool IsWanted(BaseSlotContent content) => content.Colored is { } colored && wantedColors.Contains(colored.Color);

        // The farther it flies, the better it is seen.
        List<Int2> FindGoal(Int2 from) =>
        [
            .. Slots.All.Where(slot => slot.GetTopContent() is { } content && IsWanted(content))
                .OrderByDescending(slot => Vector2.Distance((Vector2)slot.position, (Vector2)from)).Select(slot => slot.position).Take(1),
        ];
    }

    /// <summary>Most are tapped. One is swapped with a chip, whose colour it takes.</summary>
    private static bool IsUseOf(List<SceneObject> pieces, Move move) => move.Solution.Contents switch
    {
        [IRainbowBallBomb, { Colored: not null }] => pieces.Contains(move.Solution.Contents[0].Original!),
        [IBomb and not IRainbowBallBomb] => move.From == move.To && pieces.Contains(move.Solution.Contents[0].Original!),
        _ => false,
    };
}
