using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3;

public sealed class PlayingTests : LevelTest
{
    [Fact]
    public void ALevelIsPlayedToItsEnd()
    {
        Start("meadow_1_1");
        Assert.All(Slots.All, slot => Assert.NotNull(slot.Chip));
        PlayToEnd();
        Assert.NotNull(IsWon);
    }

    [Fact]
    public void AFingerSwapsChips()
    {
        Start("meadow_1_1");
        Host.Step(30);
        var move = FindMoves().First();
        Host.Input.Drag(ScreenPoint(Slots[move.From]!), ScreenPoint(Slots[move.To]!));
        WaitForMove();
        Assert.Equal(Match3.LevelSession.Value!.LevelData.TotalMoves - 1, Match3.LevelSession.Value.Moves.CurrentValue);
    }

    private static Vector2 ScreenPoint(Slot slot) => GameCamera.camera!.WorldToScreen(slot.Transform.Position);
}
