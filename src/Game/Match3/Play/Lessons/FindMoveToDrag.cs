using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Takes a plain match for whoever has not found out yet how pieces are moved.</summary>
public sealed class FindMoveToDrag : LessonMoveConditionTask
{
    public int LastLevel { get; set; }

    protected override bool OnCheck()
    {
        if (CurrentTutorial.Level is not { } level || level > LastLevel)
            return false;
        var wantedColors = FindWantedColors();
        // A bonus that is moved goes off without a match.
        var matches = FindMoves().Where(move => move.Solution.MatchType != PatternSolutionData.MatchType.None);
        if (matches.OrderByDescending(move => wantedColors.Contains(move.Solution.Color)).ToList() is not [var move, ..])
            return false;
        Save(move, []);
        return true;
    }
}
