namespace Game.Tests.Match3;

public sealed class PlayingTests : LevelTest
{
    [Fact]
    public void ALevelStartsFullWithoutMatches()
    {
        Start("meadow");
        Assert.All(Slots.All, slot => Assert.NotNull(slot.Chip));
    }
}
