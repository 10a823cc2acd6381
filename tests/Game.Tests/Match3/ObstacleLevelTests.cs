using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class ObstacleLevelTests : LevelTest
{
    [Theory]
    [InlineData("portals_10_1")]
    [InlineData("hedge_8_1")]
    [InlineData("fences_9_1")]
    [InlineData("curtains_11_1")]
    [InlineData("acorns_7_1")]
    [InlineData("jumble")]
    public void ALevelFillsAgainAfterEveryMove(string level)
    {
        Start(level);
        var playable = Slots.All.FindAll(slot => !slot.IsImaginary);
        while (IsWon is null)
        {
            var move = FindMoves().GetRandom();
            Play(move.From, move.To);
            if (IsWon is null)
                Assert.All(playable, slot => Assert.True(slot.Chip is not null || slot.IsUnderHiddenArea, $"{slot} is empty"));
        }
    }

    [Fact]
    public void ChipsFallThroughTeleports()
    {
        Start("portals_10_1");
        var passed = 0;
        Scene.OnChipBeforeChangeParentSlotByFalling += (chip, slot) => passed += slot.IsTeleportExit && chip.ParentSlot!.IsImaginary ? 1 : 0;
        PlayToEnd();
        Assert.True(passed > 0);
    }

    [Fact]
    public void CurtainsOpenWhenTheirChipsHaveLanded()
    {
        Start("curtains_11_1");
        var covered = Slots.All.FindAll(slot => slot.IsUnderHiddenArea);
        Assert.Equal(18, covered.Count);
        var opened = 0;
        Scene.OnHiddenAreaDestroyed += area =>
        {
            opened++;
            Assert.Equal(18 - 9 * opened, covered.Count(slot => slot.IsUnderHiddenArea));
        };
        PlayToEnd();
        Assert.True(opened > 0);
    }

    /// <summary>Every box counts, whatever its colour, and flies off as itself.</summary>
    [Fact]
    public void ABoxFliesToItsCounterInItsOwnColour()
    {
        Start("boxes_17_1");
        var box = Slots.All.Find(slot => slot.Block is UskoColoredBox { Color: ItemColor.Green })!;
        Rule.IncreaseMatchDate();
        box.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.StepUntil(() => ILiveContent.Contains<CollectionEffect>(), atMostSeconds: 2);
        Assert.Equal(Assets.Load<Sprite>("match3/boxes/box-green"), ILiveContent.GetAll<CollectionEffect>()[0].icon!.Sprite);
    }

    [Fact]
    public void WhatIsFoundInTheGrassFliesOffFromWhereItLay()
    {
        Start("orchard_67_1");
        var places = ILiveContent.GetAll<HiddenObject>().ConvertAll(thing => thing.SceneObject.GetComponentInChildren<SpriteRenderer>()!.Transform.Position.To2D());
        Host.StepUntil(() =>
        {
            Rule.IncreaseMatchDate();
            Slots.All.ForEach(slot => slot.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion)));
            return ILiveContent.Contains<CollectionEffect>(static flight => flight.SceneObject.Name == "LostFlight");
        });
        var flight = ILiveContent.GetAll<CollectionEffect>(static flight => flight.SceneObject.Name == "LostFlight")[0];
        Assert.Contains(places, place => Vector2.Distance(place, flight.Transform.Position.To2D()) < 0.3f);
    }

    [Fact]
    public void WhatLiesInTheGrassIsSeenFromItsFirstUncoveredSlotOn()
    {
        Start("orchard_67_1");
        var pictures = ILiveContent.GetAll<HiddenObject>().ConvertAll(thing => thing.SceneObject.GetComponentInChildren<SpriteRenderer>()!);
        Assert.DoesNotContain(pictures, picture => picture.IsRunning);
        var hat = pictures.MaxBy(picture => picture.Bounds.Width * picture.Bounds.Height)!;
        Rule.IncreaseMatchDate();
        Slots.All.MinBy(slot => Vector3.Distance(slot.Transform.Position, hat.Transform.Position))!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion));
        Host.Step(30);
        Assert.Equal([hat], pictures.FindAll(picture => picture.IsRunning));
    }

    [Fact]
    public void AnAcornThatIsPushedOffItsHolderWhileItIsHitIsCollectedAllTheSame()
    {
        Start("acorns_7_1");
        var holder = Slots[new Int2(4, 0)]!;
        var acorn = Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>("Acorn")!, holder, ItemColor.Unknown);
        var isCollected = false;
        acorn.OnKillingStarted += () => isCollected = true;
        Rule.IncreaseMatchDate();
        holder.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
        for (var frame = 0; frame < 30; frame++)
        {
            acorn.Transform.Position = holder.Transform.Position + Vector3.UnitY;
            Host.Step();
        }
        Assert.False(isCollected);
        acorn.Transform.Position = holder.Transform.Position;
        Rule.SetMode(PlayingMode.Matching);
        WaitForMove();
        Assert.True(isCollected);
    }

    private BaseMatch3SceneSubmodule Scene => Services.Resolve<BaseMatch3SceneSubmodule>();
}
