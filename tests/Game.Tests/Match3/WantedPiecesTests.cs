/*
 * Checks which slots WantedPieces finds for a goal, both on levels as they are set up and after
 * pieces were hit or put down. Where a count is given, exactly so many must be found; null stands
 * for all slots that hold the piece.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Game.Tests.Match3;

/// <summary>What is marked for a player without moves.</summary>
public sealed class WantedPiecesTests : LevelTest
{
    /// <summary>An empty place of a belt or a shelf has nothing to give, and what is lost lies somewhere below the grass.</summary>
    [Theory]
    [InlineData("belts_69_1", "Belt", 7)]
    [InlineData("potions_61_1", "Potion", 5)]
    [InlineData("orchard_67_1", "Daisies", null)]
    [InlineData("pinatas_89_1", "Pinata", 3)]
    [InlineData("frogs_65_1", "JadeColumn", null)]
    public void AreWhatStillHoldsSomething(string level, string piece, int? count)
    {
        Start(level);
        if (piece is "Belt" or "Potion")
        {
            // Asks for each slot alone, to hit one that is wanted now. What it held is then gone,
            // and it must no longer be counted.
            Slots.All.Find(slot => Holds(slot, piece) && WantedPieces.Find([slot], Session.GetGoals[0]).Count > 0)!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(60);
        }
        var found = WantedPieces.Find(Slots.All, Session.GetGoals[0]);
        Assert.Equal(count ?? Slots.All.Count(slot => Holds(slot, piece)), found.Count);
        Assert.All(found, slot => Assert.True(Holds(slot, piece)));
    }

    [Fact]
    public void AreAlsoBonusesThatWaitToBeSetOff()
    {
        Start("rockets_2_1");
        var before = Find().Count;
        Put("RocketVertical", new Int2(3, 3));
        Put("Bomb", new Int2(4, 3));
        // Two bonuses are put down but only one more slot is found: the one that no goal asks for
        // stays unmarked.
        Assert.Equal(before + 1, Find().Count);

        List<Slot> Find() => [.. Session.GetGoals.OfType<BlowBombGoal>().SelectMany(goal => WantedPieces.Find(Slots.All, goal))];
    }

    /// <summary>
    /// The name only has to begin with the piece, so longer names count too.
    /// </summary>
    private static bool Holds(Slot slot, string piece) => slot.HasContent(content => content.SceneObject.Name.StartsWith(piece));
}
