using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class StrikeEffectTests : IDisposable
{
    private const string Flight = """speed="2" offsetDistace="1" offsetAngle="90" """;

    private readonly EngineServices _services = new(
        """_onePointCollectionEffectQueueDelay="0.1" """,
        ("node", $"<Object><NodeEffect {Flight}/></Object>"),
        ("collection", $"""<Object><CollectionEffect {Flight} _pooling="enable"/></Object>"""));

    private readonly SceneObject _field = new("Field");

    [Fact]
    public void AFlightFollowsItsTargetAndArrivesInTime()
    {
        var target = new SceneObject("Target").Transform;
        target.Position = new Vector3(3, 0, 0);
        var strike = _services.Content.EmitEffect(_services.Content.GetTemplate<NodeEffect>("node")!, _field.Transform);
        var reachedAt = Vector3.Zero;
        strike.OnReach += reached => reachedAt = reached.Transform.Position;
        strike.SetTarget(target);
        strike.Play();

        Run(0.4f);
        target.Position = new Vector3(5, 1, 0);
        Assert.False(strike.IsComplete());
        Run(0.15f);
        Assert.True(Vector3.Distance(target.Position, reachedAt) < 0.001f);
        Assert.False(strike.Exists());
    }

    /// <summary>It is sent elsewhere, or its target goes through a portal.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFlightThatTurnsGoesOnFromWhereItIs(bool isSentElsewhere)
    {
        var (target, other) = (new SceneObject("Target").Transform, new SceneObject("Other").Transform);
        target.Position = new Vector3(3, 0, 0);
        other.Position = new Vector3(-4, 6, 0);
        var strike = _services.Content.EmitEffect(_services.Content.GetTemplate<NodeEffect>("node")!, _field.Transform);
        strike.SetTarget(target);
        strike.Play();
        Run(0.4f);
        var (last, longestStep) = (strike.Transform.Position, 0f);
        if (isSentElsewhere)
            strike.SetTarget(other);
        else
            target.Position = other.Position;
        while (strike.Exists())
        {
            longestStep = Math.Max(longestStep, Vector3.Distance(last, strike.Transform.Position));
            last = strike.Transform.Position;
            FrameLoop.Step(1 / 60f);
        }
        Assert.True(longestStep < 1, $"it jumps by {longestStep}");
        Assert.True(Vector3.Distance(other.Position, last) < 1, $"it ends at {last}");
    }

    [Fact]
    public void FlightsFromOnePointLeaveOneAfterAnother()
    {
        var arrivals = new List<double>();
        for (var i = 0; i < 3; i++)
        {
            var flight = _services.Content.EmitEffect(_services.Content.GetTemplate<CollectionEffect>("collection")!, _field.Transform);
            flight.SetTarget(new Vector3(4, 4, 0));
            flight.OnReach += _ => arrivals.Add(GameTime.Scaled.Now);
            flight.Play();
        }
        Run(1);
        Assert.Equal(3, arrivals.Count);
        Assert.Equal(0.1, arrivals[1] - arrivals[0], 0.02);
        Assert.Equal(0.1, arrivals[2] - arrivals[1], 0.02);
    }

    [Fact]
    public void AKilledFlightNeverArrivesAndItsObjectFliesAgain()
    {
        var template = _services.Content.GetTemplate<CollectionEffect>("collection")!;
        var first = _services.Content.EmitEffect(template, _field.Transform);
        var arrivals = 0;
        first.OnReach += _ => arrivals++;
        first.SetTarget(Vector3.UnitX);
        first.Play();
        Run(0.1f);
        first.Kill();
        Run(1);
        Assert.Equal(0, arrivals);

        var second = _services.Content.EmitEffect(template, _field.Transform);
        Assert.Same(first, second);
        second.SetTarget(Vector3.UnitX);
        second.Play();
        Run(0.6f);
        Assert.Equal(1, arrivals);
    }

    [Theory]
    [InlineData(false, 11.25f, 33.75f, 56.25f, 78.75f)]
    [InlineData(true, 0f, 30f, 60f, 90f)]
    public void FlightsSpreadOverASector(bool isAligned, params float[] angles)
    {
        using var content = new TestContent(
            ("fan.xml", $"""<Object><SectorOffsetNodeEffect _offsetSector="[0 .. 90]" _isEffectPartsAllignSectorBounds="{isAligned}"/></Object>"""));
        var flight = Assets.Load<SceneObject>("fan")!.RequireComponent<SectorOffsetNodeEffect>();
        for (var i = 0; i < angles.Length; i++)
        {
            flight.Offset = new Vector3(0, 2, 0);
            flight.SetOffsetAngleByEffectPartNumber(i, angles.Length, 0);
            Assert.Equal(angles[i], flight.GetAngleToTarget(flight.Offset), 0.01f);
            Assert.Equal(2, flight.Offset.Length(), 0.001f);
        }
    }

    public void Dispose() => _services.Dispose();

    private static void Run(float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            FrameLoop.Step(1 / 60f);
    }
}
