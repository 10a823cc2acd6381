/*
 * Checks the shadows, shakes, turns, flights and effects that accompany pieces while a level runs.
 * The constructor writes two templates into a temporary folder, mounts it and starts a plain
 * level, on which Put places the box template. Tests that need a particular piece start another
 * level instead. Most then trigger a hit, press, hint or explosion, step the host and read the
 * scene objects, so the number of steps decides which moment is seen.
 */
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.Match3;

/// <summary>What stands beside a piece of the field and only changes how it looks.</summary>
public sealed class PieceLooksTests : LevelTest
{
    /// <summary>
    /// xUnit creates a new instance for each test, so each one writes and mounts a folder of its
    /// own.
    /// </summary>
    private readonly DirectoryInfo _files = Directory.CreateTempSubdirectory("piece-");

    public PieceLooksTests()
    {
        Write("shell", """<Object><ParticleEffect/></Object>""");
        // One template carries the components for several tests. Body stands at 0.1 rather than at
        // zero, so a shake that ended at the origin instead of the piece's own place would be
        // noticed. Pressed and Hinted are separate objects, which lets a test tell whose tween is
        // running.
        Write("box", """
            <Object>
              <Match3Chip/><SpriteSlotContentView _spriteRenderer="#box"/><SpriteRenderer/>
              <EdgeSideShadowActivator/>
              <EdgeSidesShadowContainer>
                <_swadowsBySides><ShadowBySide side="Left" shadow="#Left"/><ShadowBySide side="Right" shadow="#Right"/></_swadowsBySides>
              </EdgeSidesShadowContainer>
              <ExplosionImpulseProcessor _impulseTarget="#Body"/>
              <RandomContentEmitter _emittedContentParentTransform="#Body">
                <_contentTemplates><ContentOriginal original="shell"/></_contentTemplates>
              </RandomContentEmitter>
              <OnPressTweenPlayer _onPressTweenData="match3/tweens/turn" _tweenTargetTransform="#Pressed"/>
              <OnHintTweenPlayer _onHintTweenData="match3/tweens/turn" _tweenTargetTransform="#Hinted"/>
              <FallingChipsFollowingEffectPlayer>
                <_followingStrikeEffectByLayers><FollowingStrikeEffectByLayer layer="1" followingStrikeEffect="boards/jumble/dart"/></_followingStrikeEffectByLayers>
              </FallingChipsFollowingEffectPlayer>
              <Object name="Pressed"/><Object name="Hinted"/>
              <Object name="Body" position="0.1 0"/><Object name="Left"/><Object name="Right"/>
            </Object>
            """);
        // The files must exist before the folder is indexed, and Put can load the box only once it
        // is mounted.
        Assets.Mount(SourceFolder.Index(_files.FullName));
        Start("lawn");
    }

    [Fact]
    public void PiecesSideBySideCastOneShadow()
    {
        var (left, right) = (Put(3), Put(4));
        // The order is left piece, then right piece, each with its Left and Right side: the outer
        // shadows are on and the two where the pieces touch are off.
        Assert.Equal([true, false, false, true], Shadows());
        Slots[4, 3]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        // Waits only until the neighbour begins to be destroyed, so the shadow has to be back by
        // then and not just after the piece is gone.
        Host.StepUntil(() => right.IsDestroying, atMostSeconds: 2);
        Assert.True(left.SceneObject.Find("Right")!.IsActive);

        bool[] Shadows() => [.. new[] { left, right }.SelectMany(piece => new[] { "Left", "Right" }.Select(side => piece.SceneObject.Find(side)!.IsActive))];
    }

    [Fact]
    public void AChipSleepsUnderIceAndWakesWhenItIsFree()
    {
        Start("ice_19_1");
        Host.Step(2);
        // A block with one layer left is chosen, so that the single hit below frees the chip.
        var slot = Slots.All.Find(slot => slot is { Block: BaseLayeredBlock { Layer: 1 }, Chip: ColorChip })!;
        var face = slot.Chip!.SceneObject.GetComponentInChildren<Blinking>()!.SceneObject.RequireComponent<SpriteRenderer>();
        Assert.EndsWith("-blink", face.Sprite!.Name);
        slot.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.StepUntil(() => slot.Block is null, atMostSeconds: 2);
        // The face is given two more steps after the ice has gone before its sprite is read.
        Host.Step(2);
        Assert.DoesNotContain("blink", face.Sprite!.Name);
    }

    [Fact]
    public void ABarrelFliesOffAsItLay()
    {
        Start("barrels_75_1");
        Host.Step(2);
        Slots.All.Find(slot => slot.Block is UskoBarrelBlock)!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        CollectionEffect? flight = null;
        // The condition also stores the effect it finds, so the rotation is read as soon as the
        // flight appears.
        Host.StepUntil(() => (flight = ILiveContent.GetAll<CollectionEffect>().Find(effect => effect.SceneObject.Name == "BarrelFlight")) is not null, atMostSeconds: 2);
        Assert.Equal(90, flight!.icon!.Transform.LocalRotation.Z);
    }

    [Fact]
    public void MushroomsFlyOffAsTheKindThatTheyWere()
    {
        Start("mushrooms_39_1");
        Host.Step(2);
        // The slots are collected before the first hit, so both rounds strike the same ones
        // whatever has become of their blocks.
        var slots = Slots.All.FindAll(slot => slot.Block?.SceneObject.Name == "Mushrooms");
        for (var hit = 0; hit < 2; hit++)
        {
            // Every round gets its own match date, which makes the second a new hit rather than a
            // part of the first.
            Rule.IncreaseMatchDate();
            slots.ForEach(slot => slot.HitAndShowScoreEffect(HitReason.BombExplosion, null));
            Host.Step(20);
        }
        var flights = ILiveContent.GetAll<CollectionEffect>().FindAll(effect => effect.SceneObject.Name == "MushroomFlight");
        // Duplicates are removed and the names sorted, so neither the number nor the order of the
        // flights matters, only that exactly these two kinds occur.
        Assert.Equal(["banded-1", "mushroom-1"], flights.Select(flight => Path.GetFileName(flight.icon!.Sprite!.Name)).Distinct().Order());
    }

    [Fact]
    public void AnExplosionShakesAPieceAndItComesBackToItsPlace()
    {
        var body = Put(3).SceneObject.Find("Body")!.Transform;
        Services.Resolve<ExplosionImpulseDistributor>().AddImpulseToNearChipsByExplosionSettings(new Int2(4, 3), new ExplosionSettings());
        Host.Step(4);
        // The explosion is to the right, at x = 4, so the piece at x = 3 is pushed left, from 0.1
        // to below zero.
        Assert.True(body.LocalPosition.X < 0, $"{body.LocalPosition}");
        Host.Step(60);
        Assert.Equal(new Vector3(0.1f, 0, 0), body.LocalPosition);
    }

    [Fact]
    public void TwoExplosionsOnOppositeSidesLeaveAPieceInItsPlace()
    {
        var body = Put(3).SceneObject.Find("Body")!.Transform;
        var impulses = Services.Resolve<ExplosionImpulseDistributor>();
        // The second explosion arrives from 1 to 30 steps after the first and so meets the shake
        // at different stages. The 90 steps let the piece settle, and the exact comparison ensures
        // that no drift is carried into the next round.
        for (var between = 1; between <= 30; between++)
        {
            impulses.AddImpulseToNearChipsByExplosionSettings(new Int2(4, 3), new ExplosionSettings());
            Host.Step(between);
            impulses.AddImpulseToNearChipsByExplosionSettings(new Int2(2, 3), new ExplosionSettings());
            Host.Step(90);
            Assert.Equal(new Vector3(0.1f, 0, 0), body.LocalPosition);
        }
    }

    [Fact]
    public void APressAndAHintEachMoveTheirPart()
    {
        var piece = Put(3);
        piece.StartRoutine(piece.StartGlitting(null));
        Assert.Equal((false, true), WhatTurns());
        // The hint has to run out first, or its part would still be turning and the press would
        // not be seen alone.
        Host.Step(120);
        piece.OnPress(Slots[3, 3]!);
        Assert.Equal((true, false), WhatTurns());

        (bool, bool) WhatTurns()
        {
            // A part counts as turning if its rotation changes within five steps. The pair gives
            // the pressed part first, then the hinted one.
            var before = (Turn("Pressed"), Turn("Hinted"));
            Host.Step(5);
            return (Turn("Pressed") != before.Item1, Turn("Hinted") != before.Item2);
        }
        Vector3 Turn(string part) => piece.SceneObject.Find(part)!.Transform.LocalRotation;
    }

    [Fact]
    public void APieceThatGlittersDoesNotBeginAnewForSomebodyElse()
    {
        Start("shells_41_1");
        Host.Step(180);
        var piece = ILiveContent.GetAll<UskoShell>()[0];
        var (hints, answers) = (0, 0);
        piece.OnHintStarted += () => hints++;
        new ContentGlittingPlayer(Session).ProcessContentGlitting(piece, null);
        // The piece still glitters from the call above, so no second hint starts, yet the callback
        // is answered at once, without a step in between. Each call has a new player, so the
        // outcome cannot depend on state held in one instance.
        new ContentGlittingPlayer(Session).ProcessContentGlitting(piece, () => answers++);
        Assert.Equal((1, 1), (hints, answers));
        // After these steps the glitter is over, and the next call starts a hint again.
        Host.Step(90);
        new ContentGlittingPlayer(Session).ProcessContentGlitting(piece, null);
        Assert.Equal(2, hints);
    }

    [Fact]
    public void SomethingFollowsWhatFallsOutOfItsSlot()
    {
        Put(3);
        // Emptying the slot below lets the box fall. Put gave it layer 1, the layer for which the
        // template names an effect, and the wait for that effect is the whole check.
        Slots[3, 2]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.StepUntil(() => ILiveContent.GetAll<StrikeEffect>().Exists(effect => effect.SceneObject.Name == "Dart"), atMostSeconds: 2);
    }

    /// <summary>Never in the middle of breathing, which would look like a jerk.</summary>
    [Fact]
    public void ABonusHopsWhenItHasFinishedARoundOfIdling()
    {
        var bomb = Services.Resolve<Match3Field>().Add(
            Services.Resolve<Content>().GetTemplate<BaseChip>("Bomb")!, Slots[3, 3]!, ItemColor.Unknown);
        var skeleton = bomb.SceneObject.GetComponentInChildren<SkeletonRenderer>()!.Skeleton;
        var lastRound = 0f;
        // Keeps the time of the last finished animation, or -1 if it was not idling. A value above
        // zero at the hop therefore means that a round of idling had just ended, while a hop
        // before any round would leave 0.
        skeleton.Completed += entry => lastRound = entry.Animation.Name == "idle" ? entry.Time : -1;
        Host.StepUntil(() => skeleton.Current()!.Animation.Name == "hop", atMostSeconds: 30);
        Assert.True(lastRound > 0);
        Host.StepUntil(() => skeleton.Current()!.Animation.Name == "idle", atMostSeconds: 2);
    }

    [Theory]
    [InlineData(ItemColor.Blue, "#0a69fcff")]
    // It is an orange.
    [InlineData(ItemColor.Silver, "#ff9a3cff")]
    public void WhatARainbowBallTakesGoesUpInItsColour(ItemColor color, string shown)
    {
        var (ball, partner) = (new Int2(4, 4), new Int2(5, 4));
        Put("RainbowBall", ball);
        ((IColored)Slots[partner]!.Chip!).Color = color;
        RandomPlayer.Move(ball, partner);
        // Waiting for the first puff is needed because Assert.All also passes on an empty list.
        Host.StepUntil(() => Find().Count > 0, atMostSeconds: 5);
        Assert.All(Find(), puff => Assert.Equal(shown, puff.SceneObject.Find("Wave")!.RequireComponent<Particles>().Color.ToString()));

        static List<ParticleEffect> Find() => ILiveContent.GetAll<ParticleEffect>().FindAll(effect => effect.SceneObject.Name == "RainbowPuff");
    }

    /// <summary>
    /// Places the box in row 3 at the given x and returns the placed piece, not the template.
    /// Pieces at neighbouring x therefore stand side by side.
    /// </summary>
    private Match3Chip Put(int x)
    {
        var template = Assets.Load<SceneObject>("box")!.GetComponent<Match3Chip>()!;
        return Services.Resolve<Match3Field>().Add(template, Slots[x, 3]!, ItemColor.Unknown, parameters: [new LevelParameter("layer") { Int = 1 }]);
    }

    /// <summary>
    /// The file name without its extension is the name under which the asset is loaded or referred
    /// to.
    /// </summary>
    private void Write(string name, string text) => File.WriteAllText(Path.Combine(_files.FullName, $"{name}.xml"), text);
}
