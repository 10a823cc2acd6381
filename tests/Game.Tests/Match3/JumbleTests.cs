using Newtonsoft.Json.Linq;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>The board "jumble" has everything that the engine can put on a field, also what no level of the game uses.</summary>
public sealed class JumbleTests : LevelTest
{
    private static readonly Int2 Nut = new(6, 6);

    [Fact]
    public void ChipsRiseWhereTheWindBlows()
    {
        Start("jumble");
        var lowest = Slots[new Int2(8, 0)]!;
        var risen = lowest.Chip!;
        Hit(new Int2(8, 9));
        WaitForMove();
        Assert.True(risen.ParentSlot!.Y > 0);
        Assert.NotNull(lowest.Chip);
    }

    [Fact]
    public void AHiddenPictureIsFoundWhenNothingLiesOverItAnyMore()
    {
        Start("jumble");
        var goal = Session.GetGoals.OfType<CollectionListGoal>().First();
        var asked = goal.RealCount;
        Int2[] covered = [.. Slots.All.Where(slot => slot.HasModifier(modifier => modifier.shortName == "leaves")).Select(slot => slot.position)];
        foreach (var position in covered)
        {
            Assert.Equal(asked, goal.RealCount);
            Slots[position]!.FindModifier<BaseLayeredModifier>()!.Kill();
        }
        foreach (var position in covered)
            Hit(position);
        Assert.Equal(asked - 1, goal.RealCount);
    }

    [Fact]
    public void GoalsCountKnocksAndCracksApart()
    {
        Start("jumble");
        var knocks = Session.GetGoals.OfType<AttemptHitTargetGoal>().Single();
        var cracks = Session.GetGoals.OfType<DamageTargetGoal>().Single();
        Hit(Nut);
        Assert.True(knocks.IsComplete());
        Assert.False(cracks.IsComplete());
        Hit(Nut);
        Assert.True(cracks.IsComplete());
    }

    [Fact]
    public void BothRopesOfAKnotTearTogether()
    {
        Start("jumble");
        var slot = Slots[new Int2(3, 7)]!;
        var ropes = slot.Block!.SceneObject.GetComponentsInChildren<Engine.Animation.SkeletonRenderer>();
        Hit(slot.position);
        Host.StepUntil(() => ropes.All(rope => rope.Skeleton!.Current()?.Animation.Name == "break"), atMostSeconds: 1);
        WaitForMove();
        Assert.Null(slot.Block);
    }

    [Fact]
    public void AFillGoalCountsEachSlotOnce()
    {
        LoadWith("LeavesGoal", 2);
        var goal = Session.GetGoals.OfType<FillGoal>().Single();
        var leaves = Services.Resolve<Content>().GetTemplate<BaseSlotModifier>("Leaves")!;
        foreach (var position in (Int2[])[new(4, 4), new(6, 2), new(6, 2), new(5, 2)])
        {
            Assert.False(goal.IsComplete());
            Services.Resolve<Match3Field>().Add(leaves, position);
            Host.Step(90);
        }
        Assert.True(goal.IsComplete());
    }

    [Fact]
    public void TheLastSlotsToFillLightUp()
    {
        LoadWith("LeavesGoal", 200);
        var leaves = Services.Resolve<Content>().GetTemplate<BaseSlotModifier>("Leaves")!;
        foreach (var slot in Slots.All.Where(slot => !slot.IsImaginary && !slot.HasModifier(modifier => modifier.shortName == "leaves")).Skip(3).ToArray())
            Services.Resolve<Match3Field>().Add(leaves, slot.position);
        Host.StepUntil(() => ILiveContent.Count<FillGoalHintSlotEffectPlayer>() > 0, atMostSeconds: 12);
    }

    [Fact]
    public void APodThrowsChipsAndFloorsWhereTheyBelong()
    {
        LoadWith("ScatteredGoal", 2);
        var leaves = CountLeaves();
        var thrown = new List<string>();
        Services.Resolve<BaseMatch3SceneSubmodule>().OnChipScattered += (chip, _, _) => thrown.Add(chip.SceneObject.Name);
        Hit(new Int2(2, 8));
        Assert.Equal(["ColorChip", "ColorChip", "ColorChip"], thrown);
        Assert.Equal(leaves + 2, CountLeaves());
        Assert.All(Slots.All.Where(slot => slot.HasModifier(modifier => modifier is FloorScatteringBlocker)), slot => Assert.False(HasLeaves(slot)));
        Assert.All(Slots.All.Where(slot => slot.HasModifier(modifier => modifier is FloorScatteringPriorityImprover)), slot => Assert.True(HasLeaves(slot)));

        static int CountLeaves() => ILiveContent.Count<BaseSlotContent>(content => content.SceneObject.Name == "Leaves");
        static bool HasLeaves(Slot slot) => slot.HasModifier(modifier => modifier.shortName == "leaves");
    }

    [Fact]
    public void ABlasterGoesThroughAllLayers()
    {
        Start("jumble");
        var isGone = false;
        Slots[Nut]!.Chip!.OnKillingStarted += () => isGone = true;
        var blaster = Services.Resolve<Content>().GetTemplate<BaseChip>("Blaster")!;
        Services.Resolve<Match3Field>().Add(blaster, new Int2(3, Nut.y));
        Hit(new Int2(3, Nut.y));
        Assert.True(isGone);
    }

    [Fact]
    public void ABonusMayHaveToWaitForTheFirstSwap()
    {
        Start("jumble");
        var rocket = (IBomb)Slots[new Int2(0, 7)]!.Chip!;
        Assert.False(rocket.IsExplodedOnTapBonusActivation);
        var move = FindMoves().First(move => move.From != move.To);
        Play(move.From, move.To);
        Assert.True(rocket.IsExplodedOnTapBonusActivation);
    }

    [Fact]
    public void AFrogHopsUpAfterAMoveUnlessItFalls()
    {
        Start("jumble");
        var frog = Slots.All.Select(slot => slot.Chip).OfType<UskoAnuran>().Single();
        var height = frog.ParentSlot!.Y;
        var move = FindMoves().First(move => move.Solution.Contents?.All(content => content.ParentSlot!.X < 5) == true);
        Play(move.From, move.To);
        Assert.Equal(height + 1, frog.ParentSlot!.Y);

        Slots[frog.ParentSlot.position + Int2.Up]!.Chip!.IsSwapBlocked = true;
        move = FindMoves().First(move => move.Solution.Contents?.All(content => content.ParentSlot!.X < 5) == true);
        Play(move.From, move.To);
        Assert.Equal(height + 1, frog.ParentSlot!.Y);
    }

    /// <summary>As an explosion beside the slot does.</summary>
    private void Hit(Int2 position)
    {
        Rule.IncreaseMatchDate();
        Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
        Host.Step(120);
    }

    private void LoadWith(string goal, int count)
    {
        var level = JObject.Parse(Assets.Load<TextAsset>("boards/jumble")!.Text);
        ((JArray)level["goals"]!).Add(JObject.FromObject(new { prefabName = goal, parameters = new[] { new { name = "Count", Float = count } } }));
        Load(new TextAsset("jumble", System.Text.Encoding.UTF8.GetBytes(level.ToString())));
        WaitForMove();
    }
}
