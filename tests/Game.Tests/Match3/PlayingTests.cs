using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3;

public sealed class PlayingTests : LevelTest
{
    [Fact]
    public void ALevelIsPlayedToItsEnd()
    {
        Start("meadow");
        Assert.All(Slots.All, slot => Assert.NotNull(slot.Chip));
        PlayToEnd();
        Assert.NotNull(IsWon);
    }
}
