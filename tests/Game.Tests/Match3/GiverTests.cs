using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>What never breaks, and throws over the field what a goal asks for.</summary>
public sealed class GiverTests : LevelTest
{
    [Fact]
    public void SandboxesThrowAsMuchSandAsTheGoalNeedsAndFallAsleep()
    {
        Start("sandboxes_49_1");
        var goal = Session.GetGoals.OfType<CollectScatteredFloorGoal>().Single();
        var boxes = ILiveContent.GetAll<UskoSandbox>();
        var asked = goal.RealCount;
        Hit(boxes[0], 1);
        Assert.Equal((1, 0), (boxes[0].Layer, CountSand()));
        Hit(boxes[0], 1);
        Assert.Equal((2, 3), (boxes[0].Layer, CountSand()));
        Hit(boxes[1], 20);
        Assert.All(boxes, box => Assert.False(box.IsTurnedOn));
        Assert.Equal(asked, CountSand());
        Assert.Equal(asked, goal.RealCount);

        int CountSand() => Slots.All.Count(slot => slot.FloorLife > 0);
    }

    private void Hit(BaseSlotContent giver, int times)
    {
        for (var i = 0; i < times; i++)
        {
            Rule.IncreaseMatchDate();
            giver.ParentSlot!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(90);
        }
    }
}
