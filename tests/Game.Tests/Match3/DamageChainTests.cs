using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class DamageChainTests : LevelTest
{
    private int _ended;

    [Theory]
    [InlineData(null, null)]
    [InlineData("Bomb", null)]
    [InlineData("Boomerang", null)]
    [InlineData("RainbowBall", null)]
    [InlineData("Bomb", "RocketVertical")]
    [InlineData("Boomerang", "RainbowBall")]
    public void EndsOnceAMoveWhenNothingOfItIsUnderWay(string? first, string? second)
    {
        Start("lawn");
        Services.Resolve<OnPlayerMoveDamageChainEndedSender>().OnPlayerMoveDamageChainEnded += OnEnded;
        var (from, to) = (new Int2(4, 4), new Int2(5, 4));
        if (first is null)
            (from, to) = (FindMoves()[0].From, FindMoves()[0].To);
        else
            Put(first, from);
        if (second is not null)
            Put(second, to);
        Play(from, second is null && first is not null ? from : to);
        Assert.Equal(1, _ended);
    }

    private void OnEnded()
    {
        _ended++;
        Assert.False(Services.Resolve<ExplodersActivityChecker>().IsAnyExploderActive());
        Assert.False(Services.Resolve<BoomerangsTargets>().IsAnyBoomerangInFly());
        Assert.False(Slots.IsAnySlotHasReservedDamage());
    }
}
