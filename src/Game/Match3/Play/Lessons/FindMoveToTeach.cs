using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Looks for what is new in the player's level, and takes the plainest move that shows it.</summary>
public sealed class FindMoveToTeach : LessonMoveConditionTask
{
    /// <summary>The slots below which baskets wait for what the move lets sink.</summary>
    public TaskParameter<Int2[]> Baskets { get; set; } = new();

    protected override bool OnCheck()
    {
        if (CurrentTutorial.Find() is not { IsWarning: false } tutorial)
            return false;
        var reach = new PieceReach(Slots, FindPieces(tutorial));
        var wantedColors = FindWantedColors();
        var lessons = FindMoves().Where(move => move.From != move.To).Select(move => (Move: move, Reached: reach.Find(move)))
            .Where(lesson => lesson.Reached is not null)
            .OrderByDescending(lesson => wantedColors.Contains(lesson.Move.Solution.Color))
            .ThenBy(lesson => lesson.Move.Potencial)
            .ToList();
        if (lessons.Count == 0)
            return false;
        Save(lessons[0].Move, lessons[0].Reached!);
        Baskets.Set(Blackboard, reach.FindBaskets(lessons[0].Reached!));
        return true;
    }
}
