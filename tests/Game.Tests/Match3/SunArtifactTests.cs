/*
 * Drives suns by direct hits instead of moves: hits on a flower charge a sun, a fully charged one
 * turns on, and three more hits make it strike other pieces. ChargeWith leaves 60 frames after
 * each hit on a flower and Hit 40 after its own, but HitFlower steps none, so that two charges can
 * be under way at once.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class SunArtifactTests : LevelTest
{
    [Fact]
    public void ASunWakesShinesAndStrikesWhatIsInTheWay()
    {
        Start("sunrise");
        var (first, second) = (Sun(0), Sun(1));
        // Count is what a sun still needs, so one hit fewer leaves it at 1 and the sun off.
        ChargeWith(first.Count - 1);
        Assert.False(first.IsTurnedOn);
        Assert.Equal(1, first.Count);
        // A hit on a sun that is still off must not cost it any of its three layers.
        Hit(first.ParentSlot!);
        Assert.Equal(3, first.Layer);

        // The next charge is promised to the second sun while the last one of the first still flies.
        HitFlower();
        HitFlower();
        Host.StepUntil(() => second.Count == 3 && first.IsTurnedOn, atMostSeconds: 5);

        // Taken before the strike, as the measure for it.
        var (count, layers) = (Crates.Count, Crates.Sum(crate => crate.Layer));
        for (var hit = 0; hit < 3; hit++)
            Hit(first.ParentSlot!);
        WaitForMove();
        Assert.False(first.ParentSlot.Exists());
        // The crates must lose at least as many layers as there were crates: four crates with 6
        // layers together may keep 2 at most.
        Assert.True(Crates.Sum(crate => crate.Layer) <= layers - count);
        Assert.Equal(1, second.Count);
        AssertNothingIsHeld();
    }

    [Fact]
    public void TheFlowersLeaveWithTheLastChargeAndTheChipsOfTheGoalAreStruck()
    {
        Start("sun_79");
        var sun = Sun(0);
        ChargeWith(5);
        Host.StepUntil(() => sun.IsTurnedOn, atMostSeconds: 4);
        Assert.Empty(ILiveContent.GetAll<UskoSunArtifactGenerator>());
        for (var hit = 0; hit < 3; hit++)
            Hit(sun.ParentSlot!);
        Host.StepUntil(() => Slots.All.Exists(slot => slot.ReservedDamage > 0), atMostSeconds: 10);
        // Looked at while the strike is under way: a red chip without a block has one damage
        // reserved, a chip of another colour none. Slots with a block are left out.
        Assert.All(Slots.All.Where(slot => slot.Chip is not null && slot.Block is null), slot =>
            Assert.Equal(slot.Color == ItemColor.Red ? 1 : 0, slot.ReservedDamage));
    }

    [Fact]
    public void ALevelLeftInTheMiddleOfTheStrikeLeavesNothingBehind()
    {
        Start("sun_79");
        var sun = Sun(0);
        ChargeWith(5);
        Host.StepUntil(() => sun.IsTurnedOn, atMostSeconds: 4);
        for (var hit = 0; hit < 3; hit++)
            Hit(sun.ParentSlot!);
        // Goes on only until the first damage is reserved, so that the level fails before the
        // strike is over.
        Host.StepUntil(() => Slots.All.Exists(slot => slot.ReservedDamage > 0), atMostSeconds: 10);
        Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
        Host.StepUntil(() => IsWon is not null, atMostSeconds: 10);
        AssertNothingIsLeft();
    }

    private static List<DestroyableMatch3Block> Crates => ILiveContent.GetAll<DestroyableMatch3Block>(block => block.shortName == "crate");

    /// <summary>
    /// Fails unless exactly one sun has this index.
    /// </summary>
    private static UskoSunArtifact Sun(int index) => ILiveContent.GetAll<UskoSunArtifact>().Single(sun => sun.Index == index);

    private void ChargeWith(int hits)
    {
        for (var hit = 0; hit < hits; hit++)
        {
            HitFlower();
            Host.Step(60);
        }
    }

    private void HitFlower()
    {
        Rule.IncreaseMatchDate();
        // Takes the first flower on the field, so at least one must be left.
        ILiveContent.GetAll<UskoSunArtifactGenerator>()[0].ParentSlot!.TryHit(new HitInfo(Rule.MatchDate, HitReason.Near, ignoreLastMatchDate: true));
    }

    private void Hit(Slot slot)
    {
        Rule.IncreaseMatchDate();
        slot.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
        Host.Step(40);
    }
}
