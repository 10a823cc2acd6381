using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3;

public sealed class BonusTests : LevelTest
{
    private static readonly Int2 Center = new(4, 4);

    private readonly HashSet<Int2> _hit = [];

    [Theory]
    [InlineData("RocketHorizontal")]
    [InlineData("RocketVertical")]
    [InlineData("Bomb")]
    public void ABonusHitsItsPattern(string name)
    {
        StartWatching();
        var isGone = false;
        Put(name, Center).OnKillingStarted += () => isGone = true;
        var expected = name switch
        {
            "RocketHorizontal" => Slots.All.Where(slot => slot.Y == Center.y),
            "RocketVertical" => Slots.All.Where(slot => slot.X == Center.x),
            _ => Slots.All.Where(slot => slot.position.EightSideDistanceTo(Center) <= 2 && slot.position.FourSideDistanceTo(Center) < 4),
        };
        var cells = expected.Select(slot => slot.position).ToArray();
        Play(Center, Center);
        Assert.Subset(_hit, cells.ToHashSet());
        Assert.True(isGone);
        AssertNothingIsHeld();
    }

    [Theory]
    [InlineData("RocketHorizontal", 0, 1)]
    [InlineData("RocketVertical", 1, 0)]
    public void ARocketHitAlongItsLineClearsTheOther(string name, int x, int y)
    {
        StartWatching();
        var along = new Int2(1 - x, 1 - y);
        var other = Center - along - along;
        Put(name, Center);
        Put(name, other);
        Play(Center, Center);
        Assert.Subset(_hit, Slots.All.Select(slot => slot.position).Where(at => x == 0 ? at.x == other.x : at.y == other.y).ToHashSet());
        AssertNothingIsHeld();
    }

    [Fact]
    public void ABoomerangBlowsAroundItselfAndFliesToWhatAGoalWants()
    {
        StartWatching();
        ItemColor? struck = null;
        Services.Resolve<BaseMatch3SceneSubmodule>().OnSlotBeforeHit += (slot, hit) =>
        {
            if (hit.Exploder is BoomerangExploder)
                struck ??= slot.Color;
        };
        Put("Boomerang", Center);
        Play(Center, Center);
        Assert.Subset(_hit, new HashSet<Int2> { Center, Center + Int2.Up, Center + Int2.Down, Center + Int2.Left, Center + Int2.Right });
        Assert.Contains(struck, Session.GoalsColors.Select(color => (ItemColor?)color));
        AssertNothingIsHeld();
    }

    [Fact]
    public void GrantedBonusesLandOnFreeSlots()
    {
        StartWatching();
        var content = Services.Resolve<Content>();
        var bomb = content.GetTemplate<BaseChip>("Bomb")!;
        var flight = content.GetTemplate<NodeEffect>("BoomerangFlight");
        var hasEnded = false;
        Services.Resolve<ExtraBonusesSpawner>().SpawnExtraBonuses(
            [.. Enumerable.Range(0, 5).Select(_ => new ExtraBonusSpawnData(4, bomb, flight, Vector3.Zero, 0, 0.5f))], 0.1f, () => hasEnded = true);
        Host.StepUntil(() => hasEnded, atMostSeconds: 5);
        Assert.Equal(5, Slots.All.Count(slot => slot.Chip?.EqualContent(bomb) == true));
        AssertNothingIsHeld();
    }

    /// <summary>Every mix reaches at least so many slots of the field's 64, and leaves nothing behind.</summary>
    [Theory]
    [InlineData("RocketHorizontal", "RocketHorizontal", 15)]
    [InlineData("RocketHorizontal", "RocketVertical", 15)]
    [InlineData("RocketVertical", "RocketVertical", 15)]
    [InlineData("RocketHorizontal", "Bomb", 39)]
    [InlineData("Bomb", "RocketVertical", 39)]
    [InlineData("Bomb", "Bomb", 45)]
    [InlineData("Boomerang", "Boomerang", 6)]
    [InlineData("Boomerang", "RocketHorizontal", 9)]
    [InlineData("RocketVertical", "Boomerang", 9)]
    [InlineData("Boomerang", "Bomb", 15)]
    [InlineData("RainbowBall", "RocketHorizontal", 20)]
    [InlineData("Bomb", "RainbowBall", 30)]
    [InlineData("Boomerang", "RainbowBall", 10)]
    [InlineData("RainbowBall", "Boomerang", 10)]
    [InlineData("RainbowBall", "RainbowBall", 64)]
    public void TwoBonusesMix(string first, string second, int leastHits)
    {
        StartWatching();
        Put(first, Center);
        Put(second, Center + Int2.Right);
        Play(Center, Center + Int2.Right);
        Assert.True(_hit.Count >= leastHits, $"only {_hit.Count} slots were hit");
        AssertNothingIsHeld();
    }

    [Fact]
    public void ARainbowBallTakesTheColorItIsSwappedWith()
    {
        StartWatching();
        Put("RainbowBall", Center);
        var partner = Center + Int2.Down;
        var color = Slots[partner]!.Color;
        var cells = Slots.All.Where(slot => slot.Color == color).Select(slot => slot.position).ToHashSet();
        cells.Remove(partner);
        Play(Center, partner);
        Assert.Subset(_hit, cells);
        AssertNothingIsHeld();
    }

    [Theory]
    [InlineData("Bomb", null, 1)]
    [InlineData("RainbowBall", null, 1)]
    [InlineData("RocketVertical", "Bomb", 2)]
    [InlineData("RainbowBall", "RainbowBall", 2)]
    public void AGoalCountsEachBonusOnce(string first, string? second, int count)
    {
        Start("fireworks_12_1");
        foreach (var slot in Slots.All.Where(slot => slot.Chip is IBomb))
            Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>("ColorChip")!, slot, ItemColor.Silver);
        var goal = Session.GetGoals[0];
        var counter = goal.GetCurrentCounters()[0];
        goal.SubscribeToUpdate(counter);
        var asked = int.Parse(Shown());
        Put(first, Center);
        if (second is not null)
            Put(second, Center + Int2.Right);
        Play(Center, second is null ? Center : Center + Int2.Right);
        Assert.Equal(asked - count, int.Parse(Shown()));

        string Shown() => counter.SceneObject.GetComponentsInChildren<Text>(includeInactive: true)[0].Value;
    }

    private void StartWatching()
    {
        Start("meadow_1_1");
        Services.Resolve<BaseMatch3SceneSubmodule>().OnSlotBeforeHit += (slot, _) => _hit.Add(slot.position);
    }

    private BaseChip Put(string name, Int2 position) =>
        Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>(name)!, Slots[position]!, ItemColor.Unknown);

    private void AssertNothingIsHeld() => Assert.All(Slots.All, slot =>
    {
        Assert.Equal(0, slot.ReservedDamage);
        Assert.False(slot.IsIgnoreHits);
        Assert.True(slot.IsGravityEnabled);
        Assert.True(slot.IsSwapAllowed);
    });
}
