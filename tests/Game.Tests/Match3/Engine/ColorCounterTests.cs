/*
 * Checks how destroyed colour chips are shared out among counters that want the same colour. The
 * slots of a one-row board are matched in turn, and the substituted counters write their names to
 * _told when a collection starts. The blue chip suits neither counter, so five hits leave four
 * names.
 */
using NSubstitute;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Game.Tests.Match3Engine;

public sealed class ColorCounterTests : IDisposable
{
    private readonly ColorBoard _board = new("rrrrb");
    private readonly List<string> _told = [];

    [Fact]
    public void ChipsGoToTheFirstCounterThatNeedsThemAndWhatIsLeftToTheLast()
    {
        using var system = CreateSystem();
        // The counters are added against their order, so the result shows that the lower
        // TargetQueueOrder goes first. Each needs one chip; the third and fourth red find no
        // counter in need and go to the last.
        system.AddCountedMechanic(CreateCounter("second", order: 5));
        system.AddCountedMechanic(CreateCounter("first", order: 0));
        for (var x = 0; x < 5; x++)
        {
            _board[x, 0].TryHit(new HitInfo(1, HitReason.Matching));
            Run(1);
        }
        Assert.Equal(["first", "second", "second", "second"], _told);
    }

    public void Dispose() => _board.Dispose();

    private static void Run(float seconds)
    {
        // One second at 60 frames outlasts the two hit stages of 0.2 and 0.3 seconds that
        // ColorBoard sets.
        for (var frame = 0; frame < seconds * 60; frame++)
            FrameLoop.Step(1 / 60f);
    }

    private ColoredTargetCountersSystem CreateSystem()
    {
        var container = _board.Services.Container;
        // Overridable methods of a substitute do nothing by default; CallBase lets this one run
        // its real code.
        container.Resolve<BaseMatch3SceneSubmodule>()
            .When(scene => scene.InvokeSlotContentDestroyedEffectStarted(Arg.Any<BaseSlotContent>(), Arg.Any<HitInfo>())).CallBase();
        return new ColoredTargetCountersSystem(
            _board.Services.Match3, container.Resolve<BaseMatch3SceneSubmodule>(), _board.Services.Content, container.Resolve<Match3Field>(),
            new FallingPathGetter(container.Resolve<IFallingTargetSlotProvider>()), _board.Services.Slots, _board.Moves);
    }

    private IColoredCounterMechanic CreateCounter(string name, int order)
    {
        var counter = Substitute.For<IColoredCounterMechanic>();
        counter.Color.Returns(ItemColor.Red);
        counter.TargetQueueOrder.Returns(order);
        counter.CanBeTargetOfCollectedColorChip.Returns(true);
        counter.CollectionEffect.Returns(_ => null!);
        counter.TargetCollectRemainedCount = 1;
        counter.When(told => told.HandleStartCollectionEffect()).Do(_ => _told.Add(name));
        return counter;
    }
}
