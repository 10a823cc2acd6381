using Engine;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Workbench.Levels;

/// <summary>
/// Plays as somebody does who has never seen such a game: takes the biggest match in sight. Sets off a bonus on purpose only where a lesson has
/// shown its kind by then, and where no match is larger than three.
/// </summary>
public sealed class NewcomerPlayer
{
    private readonly MovesInSight _sight = new(LevelGame.Services);
    private readonly List<SceneObject> _knownBonuses;

    private NewcomerPlayer(int level) => _knownBonuses =
    [
        .. Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!.MechanicTutorials
            .Where(lesson => lesson.GameStage <= level && lesson.UseLocalizationKey.Length > 0)
            .SelectMany(lesson => lesson.HighlightedMechanicsReferences).Select(piece => piece.Load()!),
    ];

    /// <summary>Whether no lesson reaches them.</summary>
    public static bool IsBlind { get; set; }

    public static Move ChooseMove()
    {
        var player = new NewcomerPlayer(IsBlind ? 0 : LevelDataFromNameProvider.GetLevelNumber(LevelGame.Services.Resolve<IMatch3Module>().CurrentLevelId, 0));
        var moves = RandomPlayer.FindMoves();
        var best = moves.GroupBy(player.Rate).MaxBy(equal => equal.Key)!.ToList();
        return best[Randomness.Looks.Next(best.Count)];
    }

    /// <summary>In matched chips.</summary>
    private float Rate(Move move)
    {
        var bonuses = _sight.FindUsedBonuses(move).ToList();
        if (bonuses.Count == 0)
            return MovesInSight.FindMatched(move).Count;
        if (bonuses is [var (bonus, _)] && _knownBonuses.Contains(bonus.Original!))
            return FieldSketch.ShortestLine + 0.5f;
        // Three that meet by way of a bonus are a match like any other.
        var field = _sight.Field.Clone();
        field.Swap(move.From, move.To);
        return Math.Min(FieldSketch.ShortestLine, field.FindLines().Count);
    }
}
