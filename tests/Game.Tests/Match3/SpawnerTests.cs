/*
 * Hits the dandelion at (3, 5) until it bursts and follows the daisies it sows: in what waves they
 * come, which slots they leave out and how their goal counts them. The constructor starts the
 * level anew for each test. Burst returns while seeds can still be on their way, so the tests step
 * the host further themselves.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class SpawnerTests : LevelTest
{
    /// <summary>Far from the others of its level.</summary>
    private static readonly Int2 Dandelion = new(3, 5);

    public SpawnerTests() => Start("dandelions_43_1");

    /// <summary>
    /// The nine slots at most that lie within one step of the dandelion, diagonals and its own slot
    /// included.
    /// </summary>
    private Slot[] Around => [.. Slots.All.Where(slot => Math.Abs(slot.X - Dandelion.x) < 2 && Math.Abs(slot.Y - Dandelion.y) < 2)];

    private CollectionSpawnedGoal Goal => Session.GetGoals.OfType<CollectionSpawnedGoal>().Single();

    [Fact]
    public void ADandelionSowsDaisiesAroundItWaveByWaveAndTheirGoalCountsThem()
    {
        var spawners = CountSpawners();
        var sown = new List<int>();
        Burst();
        while (CountDaisies() < 9)
        {
            Host.Step();
            // While the list is empty, 1 counts as seen already, for the daisies under the
            // dandelion. Then each new count is noted once: four more make 5, another four make 9.
            if (CountDaisies() is var count && count != sown.LastOrDefault(1))
                sown.Add(count);
        }
        // It stood on daisies itself.
        Assert.Equal([5, 9], sown);
        Assert.Equal(spawners - 1, CountSpawners());
        WaitForMove();
        Assert.Equal(Slots.All.Count(HasDaisies), Goal.RealCount);
    }

    [Fact]
    public void WhatComesOverASlotMeanwhileKeepsTheSeedsOut()
    {
        Burst();
        Host.Step(2);
        var covered = Slots[Dandelion + new Int2(0, 1)]!;
        Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<UskoCloud>("Cloud")!, covered, ItemColor.Unknown, parameters: []);
        Host.Step(90);
        // Nine slots less the covered one.
        Assert.Equal(8, CountDaisies());
        Assert.False(HasDaisies(covered));
    }

    [Fact]
    public void TheGoalIsOpenAsLongAsSeedsCanComeAndALevelThatEndsMeanwhileLeavesNothing()
    {
        // Even with nothing left to count, the goal must stay open while the dandelion stands.
        Goal.RealCount = 0;
        Assert.False(Goal.IsComplete());
        Burst();
        Host.Step(2);
        Assert.True(Services.Resolve<IFieldActivity>().IsAnyActivity());
        PlayToEnd();
        AssertNothingIsLeft();
    }

    private static bool HasDaisies(Slot slot) => slot.HasModifier(modifier => modifier.SceneObject.Name == "Daisies");

    private int CountDaisies() => Around.Count(HasDaisies);

    private int CountSpawners() => Services.Resolve<ISpawnersService>().GetSpawnersCountOnField(Goal.Target!);

    private void Burst()
    {
        var slot = Slots[Dandelion]!;
        while (slot.Block is { IsDestroying: false, ContentLife: > 0 })
        {
            // Each hit gets a match date of its own, and 20 frames to take effect before the block
            // is looked at again.
            Rule.IncreaseMatchDate();
            slot.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
            Host.Step(20);
        }
    }
}
