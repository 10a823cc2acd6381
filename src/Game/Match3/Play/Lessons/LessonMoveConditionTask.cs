using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether the board has a move that shows something. It is left on the blackboard.</summary>
public abstract class LessonMoveConditionTask : LessonConditionTask
{
    /// <summary>How the pointing hand may be turned, and what it then covers beside its chip. Those that come first stay farther from the words.</summary>
    private static readonly (float Angle, Int2[] Covered)[] Hands =
    [
        (35, [new(1, 0), new(1, -1)]),
        (108, [new(0, 1), new(1, 1)]),
        (180, [new(0, 1), new(-1, 1)]),
        (-36, [new(0, -1)]),
    ];

    [Inject] private IAssets _assets = null!;
    [Inject] private MovesFinder _movesFinder = null!;

    public TaskParameter<Int2> From { get; set; } = new();

    /// <summary>The same as <see cref="From"/> for a tap.</summary>
    public TaskParameter<Int2> To { get; set; } = new();

    /// <summary>Where the chips lie that match.</summary>
    public TaskParameter<Int2[]> Match { get; set; } = new();

    /// <summary>All that the player should look at.</summary>
    public TaskParameter<Int2[]> Scene { get; set; } = new();

    /// <summary>What the player is to move.</summary>
    public TaskParameter<SceneObject> Mover { get; set; } = new();

    /// <summary>The turn of the pointing hand in which it hides least of the scene, and is seen whole.</summary>
    public TaskParameter<Vector3> Hand { get; set; } = new();

    /// <summary>The same in degrees.</summary>
    public TaskParameter<float> HandAngle { get; set; } = new();

    protected List<SceneObject> FindPieces(MechanicTutorialData tutorial) =>
        [.. tutorial.HighlightedMechanicsReferences.Select(_assets.GetAsset).OfType<SceneObject>()];

    /// <summary>Looking for moves must not change what comes.</summary>
    protected IEnumerable<Move> FindMoves()
    {
        var moves = new List<Move>();
        var search = _movesFinder.FindMovesRoutine(moves, framesCount: 0);
        while (search.MoveNext())
        {
        }
        return moves.Where(move => move.Potencial > 0);
    }

    /// <param name="pieces">What the move does something with.</param>
    protected void Save(Move move, IEnumerable<Int2> pieces)
    {
        Int2[] match = [.. move.Solution.Contents.Select(content => content.ParentSlot!.position)];
        // A finger drags what completes the match, not what makes way for it.
        var isReverse = !match.Contains(move.From);
        From.Set(Blackboard, isReverse ? move.To : move.From);
        To.Set(Blackboard, isReverse ? move.From : move.To);
        Match.Set(Blackboard, match);
        Int2[] scene = [.. match.Append(move.From).Append(move.To).Concat(pieces).Distinct()];
        Scene.Set(Blackboard, scene);
        Mover.Set(Blackboard, Slots[From.Get(Blackboard)]!.Chip!.SceneObject);
        var hand = Hands.MinBy(hand => hand.Covered.Count(cell => IsBadForHand(From.Get(Blackboard) + cell)));
        Hand.Set(Blackboard, new Vector3(0, 0, hand.Angle));
        HandAngle.Set(Blackboard, hand.Angle);

        // The window may end where the board does.
        bool IsBadForHand(Int2 cell) => scene.Contains(cell) || !Slots.All.Any(slot => slot.position.x == cell.x);
    }
}
