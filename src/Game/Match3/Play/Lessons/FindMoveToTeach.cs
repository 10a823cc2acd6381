using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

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
        var lessons = new List<Lesson>();
        foreach (var move in FindMoves())
            if (move.From != move.To && reach.Find(move) is { } reached)
                lessons.Add(new Lesson(move, reached));
        var plainest = lessons.OrderByDescending(lesson => wantedColors.Contains(lesson.Move.Solution.Color)).ThenBy(lesson => lesson.Move.Potencial).FirstOrDefault();
        if (plainest is null)
            return false;
        Save(plainest.Move, plainest.Reached);
        Baskets.Set(Blackboard, reach.FindBaskets(plainest.Reached));
        return true;
    }

    private sealed record Lesson(Move Move, List<Int2> Reached);
}
