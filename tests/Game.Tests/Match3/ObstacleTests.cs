using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>What stands in the way on the field, and what clears it away.</summary>
public sealed class ObstacleTests : LevelTest
{
    private static readonly Int2 Place = new(1, 2);

    public ObstacleTests() => Start("lawn");

    [Fact]
    public void EachMatchBesideACrateTakesOneLayerOffIt()
    {
        var crate = Put<Match3Block>("Crate", layer: 2);
        MatchRow(Place.y + 1);
        Assert.Equal(1, crate.Layer);
        MatchRow(Place.y + 2);
        Assert.Equal(1, crate.Layer);
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
        Assert.NotNull(Slots[Place]!.Chip);
    }

    [Theory]
    [InlineData("Sand", "SandTrickle")]
    [InlineData("Daisies", "DaisiesRustle")]
    [InlineData("StoneTile", "StoneDust")]
    public void AFloorStirsWhenAChipOnItIsTouched(string floor, string effect)
    {
        Cover<Match3Modifier>(floor, layer: 1);
        Slots[Place]!.OnPress();
        Assert.True(ILiveContent.Contains<IEffect>(stirred => stirred.SceneObject.Name == effect));
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error"));
    }

    /// <summary>Pools hand out the same object again.</summary>
    [Fact]
    public void ACrateThatWasBrokenStandsWholeInItsNextLife()
    {
        var crate = Put<Match3Block>("Crate", layer: 1);
        MatchRow(Place.y + 1);
        Assert.Same(crate, Put<Match3Block>("Crate", layer: 3));
        Assert.Equal(["Iron"], GetShownLayers());
        Slots[Place]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.Step(60);
        Assert.Equal(["Cross"], GetShownLayers());

        IEnumerable<string> GetShownLayers() => crate.SceneObject.Find("Body")!.Children.Where(layer => layer.IsActive).Select(layer => layer.Name);
    }

    [Theory]
    [InlineData("Ice")]
    [InlineData("Rope")]
    public void WhatHoldsAChipLetsItGoOnceItsLayersAreBroken(string name)
    {
        var held = Put<BaseLayeredBlock>(name, layer: 2);
        var chip = AddChip();
        foreach (var layer in (int[])[1, 0])
        {
            Assert.False(Slots[Place]!.IsChipSwapAllowed);
            MatchRow(Place.y + 1);
            Assert.Equal(layer, held.Layer);
        }
        Assert.Same(chip, Slots[Place]!.Chip);
        Assert.True(Slots[Place]!.IsChipSwapAllowed);
    }

    [Fact]
    public void AChainTakesTheDamageOfWhatItHolds()
    {
        var crate = Put<Match3Block>("Crate", layer: 1);
        var chain = Cover<UskoChainOverBlock>("Chain", layer: 2);
        MatchRow(Place.y + 1);
        Assert.Equal((1, 1), (chain.Layer, crate.Layer));
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.OverBlockContent);
        Assert.Equal(1, crate.Layer);
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
    }

    [Fact]
    public void ChipsBelowACloudAreOutOfReachUntilItIsGone()
    {
        Cover<UskoCloud>("Cloud", layer: 1);
        Assert.False(Slots[Place]!.IsSwapAllowed);
        Assert.True(Slots[Place]!.HasMatchBlockers());
        MatchRow(Place.y + 1);
        Assert.True(Slots[Place]!.IsSwapAllowed);
        Assert.False(Slots[Place]!.HasMatchBlockers());
    }

    [Fact]
    public void StoneBreaksByExplosionsAlone()
    {
        var stone = Cover<UskoStoneTile>("StoneTile", layer: 2);
        MatchRow(Place.y);
        Assert.Equal(2, stone.Layer);
        for (var layer = 1; layer >= 0; layer--)
        {
            Rule.IncreaseMatchDate();
            Slots[Place]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(60);
            WaitForMove();
            Assert.Equal(layer, Slots[Place]!.FloorLife);
        }
    }

    [Theory]
    [InlineData("RocketHorizontal")]
    [InlineData("RocketVertical")]
    [InlineData("Bomb")]
    [InlineData("Boomerang")]
    [InlineData("RainbowBall")]
    public void ABonusAlsoBreaksTheStoneThatItLiesOn(string bonus)
    {
        var stone = Cover<UskoStoneTile>("StoneTile", layer: 3);
        Put(bonus, Place);
        Play(Place, Place);
        Assert.Equal(2, stone.Layer);
    }

    [Fact]
    public void ABedOfFlowersIsPickedOnceAllOfItIsInBloom()
    {
        var first = Put<ClusterElement>("Bud", layer: 1);
        var second = PutAt<ClusterElement>("Bud", new Int2(5, 2), layer: 1);
        MatchRow(Place.y + 1);
        Assert.Equal((false, true), (first.IsTurnedOn, second.IsTurnedOn));
        Assert.True(second.IsLastHitClusterElement());
        MatchRow(Place.y + 1);
        Assert.Same(first, Slots[Place]!.Block);
        Rule.IncreaseMatchDate();
        second.ParentSlot!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.Step(2);
        WaitForMove();
        Assert.Null(Slots[Place]!.Block);
        Assert.Null(Slots[new Int2(5, 2)]!.Block);
    }

    [Fact]
    public void APickedMushroomGrowsBackUnlessTheNextMovePicksTheOther()
    {
        var mushrooms = Put<Match3Block>("Mushrooms", layer: 2);
        MatchRow(Place.y + 1);
        Assert.Equal(1, mushrooms.Layer);
        MatchRow(Place.y + 3);
        Assert.Equal(2, mushrooms.Layer);
        MatchRow(Place.y + 1);
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
    }

    /// <summary>The last moves close none any more.</summary>
    [Theory]
    [InlineData(10, false)]
    [InlineData(2, true)]
    public void AShellClosesAfterAMoveAndKeepsItsPearlFromMatchesUntilItOpens(int movesLeft, bool staysOpen)
    {
        Session.AddMoves(movesLeft - Session.CurrentMoves.Value);
        var shell = Put<UskoShell>("Shell", layer: 1);
        MatchRow(Place.y + 3);
        Host.Step(30);
        Assert.Equal(staysOpen, shell.IsTurnedOn);
        MatchRow(Place.y + 1);
        Assert.Equal(staysOpen, shell.IsKillInitedOnce);
        if (staysOpen)
            return;
        Host.Step(30);
        Assert.True(shell.IsTurnedOn);
        shell.SwitchState();
        Host.Step(30);
        Rule.IncreaseMatchDate();
        shell.ParentSlot!.HitAndShowScoreEffect(HitReason.BoosterDamage, null);
        Host.Step(30);
        Assert.True(shell.IsKillInitedOnce);
    }

    [Fact]
    public void AnIdolTakesOneHitWhereverAnExplosionReachesItAndFreesAllItsSlots()
    {
        var idol = PutAt<UskoIdol>("Idol", new Int2(1, 1), layer: 3);
        Slot[] covered = [.. idol.OccupiedSlots];
        Assert.Equal(["[1x1]", "[1x2]", "[2x1]", "[2x2]"], covered.Select(slot => $"{slot}"));
        MatchRow(3);
        Assert.Equal(2, idol.Layer);
        Rule.IncreaseMatchDate();
        var explosion = new HitInfo(Rule.MatchDate, HitReason.BombExplosion);
        foreach (var slot in covered)
            slot.TryHit(explosion);
        Host.Step(60);
        Assert.Equal(1, idol.Layer);
        MatchRow(3);
        Assert.All(covered, slot => Assert.NotNull(slot.Chip));
    }

    [Fact]
    public void PipesBurstTogetherAndDrumsFallSilentWhenTheirGoalsHaveEnoughKnocks()
    {
        Start("pipes_38_1");
        var pipes = ILiveContent.GetAll<UskoPipe>();
        var boiler = Assert.Single(ILiveContent.GetAll<UskoBoiler>());
        Knock(pipes[0], 27);
        Assert.All(pipes, pipe => Assert.False(pipe.IsKillInitedOnce));
        Knock(pipes[1], 1);
        Assert.Empty(ILiveContent.GetAll<UskoPipe>());
        WaitForMove();
        Knock(boiler, Session.GetGoals.OfType<AttemptHitTargetGoal>().Single(goal => goal.IsTargetContent(boiler)).RealCount - 1);
        Assert.True(boiler.IsTurnedOn);
        Knock(boiler, 1);
        Assert.False(boiler.IsTurnedOn);

        void Knock(BaseSlotContent what, int times)
        {
            for (var i = 0; i < times; i++)
            {
                Rule.IncreaseMatchDate();
                what.ParentSlot!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
                Host.Step(30);
            }
            Host.Step(120);
        }
    }

    [Fact]
    public void ACageLetsItsAnimalsOutAndTheirGoalCountsThemWhenTheyAreDown()
    {
        Start("cages_32_1");
        var goals = Session.GetGoals.OfType<IngredientsGoal>().ToList();
        Assert.Equal([4, 4], goals.Select(goal => goal.RealCount));
        var cage = ILiveContent.GetAll<UskoCage>().Find(cage => cage.SpawnedContent!.SceneObject.Name == "CagePangolin")!;
        for (var layer = 2; layer > 0; layer--)
        {
            Rule.IncreaseMatchDate();
            cage.OccupiedSlots[^1].HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(60);
        }
        WaitForMove();
        Assert.Equal(2, Slots.All.Count(slot => slot.Chip?.SceneObject.Name == "CagePangolin") + 4 - goals[1].RealCount);
        PlayToEnd();
        AssertNothingIsLeft();
    }

    [Theory]
    [InlineData(BonusType.M5Cross, "Bomb")]
    [InlineData(BonusType.Random, "RocketHorizontal, RocketVertical, Boomerang, Bomb, RainbowBall")]
    public void AGiftLeavesItsBonusInItsPlace(BonusType type, string bonuses)
    {
        Put<Match3Block>("Gift", layer: 1, new LevelParameter("bonusType") { Int = (int)type });
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
        Assert.Contains(Slots.All, slot => slot.Chip is IBomb && bonuses.Contains(slot.Chip.SceneObject.Name));
    }

    /// <summary>Barrels feel only what goes at their ends, and pass it on.</summary>
    [Theory]
    [InlineData(true, "2, 3, 4", "")]
    [InlineData(false, "2, 3, 4", "2, 3, 4")]
    [InlineData(true, "3, 4", "3, 4")]
    public void BarrelsInARowGoOffOneAfterTheOther(bool isHorizontal, string barrels, string left)
    {
        foreach (var x in barrels.Split(", "))
            PutAt<UskoBarrelBlock>("Barrel", new Int2(int.Parse(x), 2), layer: 1, new LevelParameter("IsHorizontal") { Bool = isHorizontal });
        Rule.IncreaseMatchDate();
        Slots[new Int2(1, 2)]!.HitAndShowScoreEffect(HitReason.Matching, null);
        Host.Step(90);
        Assert.Equal(left, string.Join(", ", Slots.All.Where(slot => slot.Block is UskoBarrelBlock).Select(slot => slot.X).Order()));
    }

    /// <summary>A lesson must not begin meanwhile.</summary>
    [Fact]
    public void TheFieldIsBusyWhileSomethingGoesOffBesideAGrantedBonus()
    {
        PutAt<UskoBarrelBlock>("Barrel", new Int2(3, 2), layer: 1, new LevelParameter("IsHorizontal") { Bool = true });
        var bomb = Services.Resolve<Content>().GetTemplate<BaseChip>("Bomb")!;
        var spawner = Services.Resolve<ExtraBonusesSpawner>();
        spawner.SpawnExtraBonuses(
            [.. Enumerable.Range(0, spawner.GetFreeForSpawnAmuletsBonusesSlotsCount()).Select(_ => new ExtraBonusSpawnData(4, bomb, null!, Vector3.Zero, 0, 0))], 0);
        Host.StepUntil(() => Slots[new Int2(3, 2)]!.Block is null, atMostSeconds: 5);
        Assert.Equal(PlayingMode.Matching, Rule.Mode.CurrentValue);
        Host.StepUntil(() => Rule.Mode.CurrentValue == PlayingMode.Wait, atMostSeconds: 10);
        Assert.All(Slots.All, slot => Assert.NotNull(slot.Chip));
    }

    /// <summary>Hits don't count, only chips of its colour do, wherever they go.</summary>
    [Theory]
    [InlineData(Side.Right, 5, 2)]
    [InlineData(Side.Top, 1, 6)]
    public void AFullCannonShootsThroughAllLayersOnItsSide(Side side, int x, int y)
    {
        var cannon = Put<UskoBlaster>(
            "Cannon", layer: 1, new LevelParameter("color") { ItemColor = ItemColor.Silver }, new LevelParameter("side") { Int = (int)side },
            new LevelParameter("Count") { Int = 4 }, new LevelParameter("Order"));
        var aside = PutAt<Match3Block>("Crate", new Int2(6, 5), layer: 3);
        PutAt<Match3Block>("Crate", new Int2(x, y), layer: 3);
        Slots[Place]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        MatchRow(0);
        Assert.Equal(1, cannon.GetSlotContentData(Slots[Place]!)["Count"].Int);
        Assert.NotNull(Slots[new Int2(x, y)]!.Block);
        MatchRow(0);
        Assert.Null(Slots[Place]!.Block);
        Assert.Null(Slots[new Int2(x, y)]!.Block);
        Assert.Equal(3, aside.Layer);
    }

    [Fact]
    public void AWateringCanFloodsAllAroundIt()
    {
        Put<Match3Block>("WateringCan", layer: 1);
        MatchRow(Place.y + 1);
        Assert.Equal(
            new Area(Place - Int2.One, new Int2(3, 3)).GetPoints().Order(),
            Slots.All.Where(slot => slot.HasModifier(modifier => modifier is UskoWater)).Select(slot => slot.position).Order());
    }

    [Fact]
    public void APinataThrowsWrappedSweetsWhenItBursts()
    {
        Put<UskoSpreadingLayeredSkeletalChip>("Pinata", layer: 2);
        MatchRow(Place.y + 1);
        Assert.Empty(FindSweets());
        MatchRow(Place.y + 1);
        Assert.Equal([2, 2, 2], FindSweets().Select(sweet => sweet.Layer));
        Assert.All(FindSweets(), sweet => Assert.Equal("Wrapped", Assert.Single(sweet.SceneObject.Find("Body")!.Children, layer => layer.IsActive).Name));

        IEnumerable<BaseLayeredChip> FindSweets() => Slots.All.Select(slot => slot.Chip).OfType<BaseLayeredChip>().Where(chip => chip.SceneObject.Name == "Sweet");
    }

    [Fact]
    public void ChipsFallBelowGlassButAreSwappedOnlyOnceItIsBroken()
    {
        Cover<UskoObsidian>("Glass", layer: 1);
        var chip = Slots[Place]!.Chip!;
        ((IColored)chip).Color = ItemColor.Silver;
        Slots[Place + Int2.Down]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.Step(60);
        WaitForMove();
        Assert.Same(chip, Slots[Place + Int2.Down]!.Chip);
        Assert.False(Slots[Place]!.IsSwapAllowed);
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.OverBlockContent);
        Assert.True(Slots[Place]!.IsSwapAllowed);
    }

    /// <summary>Its three rockets are the layers of three views.</summary>
    [Fact]
    public void ATubSendsUpARocketWithEachMatchAndThrowsCrackersAtLast()
    {
        var tub = Put<DestroyableMatch3Block>("FireworksTub", layer: 3);
        Assert.Equal(["Left", "Middle", "Right"], FindRockets());
        foreach (string[] left in (string[][])[["Left", "Middle"], ["Left"]])
        {
            MatchRow(Place.y + 1);
            Assert.Equal(left, FindRockets());
        }
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
        Assert.Equal(2, Slots.All.Count(slot => slot.Chip?.SceneObject.Name == "Firecracker"));

        IEnumerable<string> FindRockets() =>
            tub.SceneObject.Find("Body")!.Children.Where(rocket => rocket.Find("Shown")?.Find("Rocket")!.IsActive == true).Select(rocket => rocket.Name);
    }

    [Fact]
    public void ABoxOpensOnlyForItsColour()
    {
        Put<UskoColoredBox>("ColoredBox", layer: 1, new LevelParameter("color") { ItemColor = ItemColor.Red });
        MatchRow(Place.y + 1);
        var box = Assert.IsType<UskoColoredBox>(Slots[Place]!.Block);
        box.Repaint(ItemColor.Silver);
        MatchRow(Place.y + 1);
        Assert.Null(Slots[Place]!.Block);
    }

    [Fact]
    public void AHamperGivesOneThingAHitAndComesFullInItsNextLife()
    {
        Start("hampers_57_1");
        var hamper = ILiveContent.GetAll<UskoService>()[0];
        var goal = Session.GetGoals.OfType<UskoDamageServiceGoal>().Single();
        var asked = goal.RealCount;
        Assert.Equal(["Teapot", "Cup", "Sugar"], GetContents(hamper));
        Slot[] covered = [.. hamper.OccupiedSlots];
        Rule.IncreaseMatchDate();
        var explosion = new HitInfo(Rule.MatchDate, HitReason.BombExplosion);
        foreach (var slot in covered)
            slot.TryHit(explosion);
        Host.Step(60);
        Assert.Equal(["Teapot", "Cup"], GetContents(hamper));
        Assert.Equal(asked - 1, goal.RealCount);
        for (var i = 0; i < 2; i++)
        {
            Rule.IncreaseMatchDate();
            covered[^1].TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion));
            Host.Step(60);
        }
        Assert.True(hamper.IsKillInitedOnce);
        Assert.All(covered, slot => Assert.Null(slot.Block));
        WaitForMove();
        Start("hampers_57_1");
        Assert.All(ILiveContent.GetAll<UskoService>(), next => Assert.Equal((3, 3), (next.Layer, GetContents(next).Count())));
    }

    [Fact]
    public void DrinksGoByTheirColoursAndWithExplosionsOneAfterTheOther()
    {
        LevelParameter[] colors = [.. new[] { ItemColor.Yellow, ItemColor.Silver, ItemColor.Red, ItemColor.Silver }
            .Select((color, i) => new LevelParameter($"color{i + 1}") { ItemColor = color })];
        var tray = PutAt<UskoColorCocktail>("Cocktails", new Int2(1, 1), layer: 1, colors);
        MatchRow(3);
        Assert.Equal(["First", "Third", "Fourth"], GetContents(tray));
        MatchRow(3);
        Assert.Equal(["First", "Third"], GetContents(tray));
        MatchRow(3);
        Assert.Equal(["First", "Third"], GetContents(tray));
        Rule.IncreaseMatchDate();
        tray.OccupiedSlots[^1].HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.Step(60);
        Assert.Equal(["Third"], GetContents(tray));
        Assert.Equal((1, false), (tray.Layer, tray.IsColorWanted(ItemColor.Yellow)));
    }

    [Fact]
    public void ARainbowBallTakesADrinkOfItsColour()
    {
        var tray = PutAt<UskoColorCocktail>("Cocktails", new Int2(1, 1), layer: 1, [.. new[] { ItemColor.Yellow, ItemColor.Silver, ItemColor.Red, ItemColor.Red }
            .Select((color, i) => new LevelParameter($"color{i + 1}") { ItemColor = color })]);
        PutAt<UskoRainbowBall>("RainbowBall", new Int2(5, 6), layer: 1);
        foreach (var position in (Int2[])[new(0, 1), new(5, 5)])
            ((IColored)Slots[position]!.Chip!).Color = ItemColor.Silver;
        Rule.IncreaseMatchDate();
        Play(new Int2(5, 6), new Int2(5, 5));
        Assert.Equal(["First", "Third", "Fourth"], GetContents(tray));
    }

    /// <summary>What is still in a box, without the box itself.</summary>
    private static IEnumerable<string> GetContents(PackedBox box) => box.SceneObject.Find("Body")!.Children.Skip(1).Where(item => item.IsActive).Select(item => item.Name);

    private T Put<T>(string name, int layer, params LevelParameter[] parameters) where T : BaseSlotContent => PutAt<T>(name, Place, layer, parameters);

    private T PutAt<T>(string name, Int2 position, int layer, params LevelParameter[] parameters) where T : BaseSlotContent
    {
        var template = Services.Resolve<Content>().GetTemplate<T>(name)!;
        var slot = Slots[position]!;
        slot.Chip?.Kill();
        return Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
            template, slot, [new LevelParameter("layer") { Int = layer }, .. parameters], Vector3.Zero);
    }

    private T Cover<T>(string name, int layer) where T : BaseSlotModifier => Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
        Services.Resolve<Content>().GetTemplate<T>(name)!, Slots[Place]!, [new LevelParameter("layer") { Int = layer }], Vector3.Zero);

    private BaseChip AddChip()
    {
        var chip = Services.Resolve<Content>().GetTemplate<ColorChip>("ColorChip")!;
        return Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
            chip, Slots[Place]!, new LevelParameter("color") { ItemColor = ItemColor.Red }, Vector3.Zero);
    }

    /// <summary>Matches the three chips at the left of a row, in a colour that the board does not have.</summary>
    private void MatchRow(int y)
    {
        foreach (var position in (Int2[])[new(0, y), new(1, y), new(2, y + 1)])
            ((IColored)Slots[position]!.Chip!).Color = ItemColor.Silver;
        Play(new Int2(2, y + 1), new Int2(2, y));
    }
}
