using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Game.Tests.Match3Engine;

public sealed class SlotHitTests : IDisposable
{
    private readonly ColorBoard _board = new("r");

    private Slot Slot => _board[0, 0];

    [Fact]
    public void AHitTakesTheChipsLifeAtOnceAndTheChipHalfASecondLater()
    {
        var told = new List<string>();
        var scene = _board.Services.Container.Resolve<BaseMatch3SceneSubmodule>();
        scene.OnSlotBeforeHit += (_, _) => told.Add("before");
        scene.OnSlotContentReceiveDamage += (_, _) => told.Add("damage");
        scene.OnSlotContentDestroyed += (_, _) => told.Add("destroyed");
        scene.OnSlotAfterHit += (slot, _) => told.Add(slot.Chip is null ? "after" : "too early");

        Assert.True(Slot.TryHit(new HitInfo(1, HitReason.Matching)));
        Assert.Equal(0, Slot.TotalContentLife);
        Run(0.45f);
        Assert.NotNull(Slot.Chip);
        Assert.True(Slot.IsReceivingDamage);
        Run(0.1f);
        Assert.Null(Slot.Chip);
        Assert.False(Slot.IsReceivingDamage);
        Assert.Equal(["before", "damage", "destroyed", "after"], told);
    }

    [Fact]
    public void AReservedHitCountsAsDoneAndComesThrough()
    {
        var hit = new HitInfo(1, HitReason.BombExplosion);
        Assert.True(Slot.TryReserveDelayHit(hit));
        Assert.False(Slot.CanBeHit());
        Assert.True(Slot.Chip!.Destroyable!.IsMarkedForDestroy);

        Slot.RemoveDelayedHit(hit);
        Assert.True(Slot.CanBeHit());
        Assert.False(Slot.Chip.Destroyable.IsMarkedForDestroy);

        Slot.ForceReserveDelayHit(hit);
        Assert.True(Slot.TryHit(hit with { ShowScore = true }));
        Assert.False(Slot.HasReservedDamage);
        Run(0.6f);
        Assert.Null(Slot.Chip);
    }

    [Fact]
    public void AHitDoesNothingToTheNextLifeOfItsChip()
    {
        var chip = Slot.Chip!;
        Slot.TryHit(new HitInfo(1, HitReason.Matching));
        Run(0.1f);
        chip.Kill();
        Assert.Same(chip, _board.Add(Slot, ItemColor.Blue));
        Run(1);
        Assert.Same(chip, Slot.Chip);
        Assert.Equal(1, Slot.ChipLife);
        Assert.False(Slot.IsReceivingDamage);
    }

    [Fact]
    public void ASlotThatIgnoresHitsDropsWhatWasReserved()
    {
        var hit = new HitInfo(1, HitReason.BombExplosion);
        Slot.ForceReserveDelayHit(hit);
        Slot.AddHitLocker(this);
        Assert.False(Slot.TryHit(hit));
        Slot.RemoveHitLocker(this);
        Assert.True(Slot.CanBeHit());
    }

    public void Dispose() => _board.Dispose();

    private static void Run(float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            FrameLoop.Step(1 / 60f);
    }
}
