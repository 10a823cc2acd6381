using Engine.Navigation;

namespace Engine.Tests;

public sealed class GroundTests : HostTest
{
    private readonly List<Vector2> _way = [];

    [Fact]
    public void AWayBendsRoundWhatStandsInIt()
    {
        Lay(new Vector2(0, 0), new Vector2(10, 0), new Vector2(10, 4), new Vector2(0, 4));
        var well = Lay(new Vector2(4, 1), new Vector2(6, 1), new Vector2(6, 4), new Vector2(4, 4));
        well.SetActive(false);
        Assert.True(Ground.TryFindWay(new Vector2(1, 3), new Vector2(9, 3), _way));
        Assert.Equal([new Vector2(9, 3)], _way);

        _way.Clear();
        well.GetComponent<GroundPiece>()!.IsObstacle = true;
        well.SetActive(true);
        Assert.True(Ground.TryFindWay(new Vector2(1, 3), new Vector2(9, 3), _way));
        Assert.Equal([new Vector2(4, 1), new Vector2(6, 1), new Vector2(9, 3)], _way);
    }

    [Fact]
    public void TheFarBankIsReachedOnceThereIsABridge()
    {
        Lay(new Vector2(0, 0), new Vector2(3, 0), new Vector2(3, 3), new Vector2(0, 3));
        Lay(new Vector2(6, 0), new Vector2(9, 0), new Vector2(9, 3), new Vector2(6, 3));
        var walker = new SceneObject("Walker").AddComponent<Walker>();
        walker.Transform.Position = new Vector3(1, 1, 0);
        Assert.False(walker.GoTo(new Vector2(8, 1)));
        Assert.True(walker.IsThere);

        var bridge = new SceneObject("Bridge");
        bridge.AddComponent(typeof(GroundPiece), added => ((GroundPiece)added).Corners = [new Vector2(2.5f, 2), new Vector2(6.5f, 2)]);
        bridge.SetActive(false);
        bridge.GetComponent<GroundPiece>()!.Width = 0.5f;
        bridge.SetActive(true);
        Assert.True(walker.GoTo(new Vector2(8, 1)));
        Host.StepUntil(() => walker.IsThere, atMostSeconds: 12);
        Assert.Equal(new Vector3(8, 1, 0), walker.Transform.Position);
    }

    [Fact]
    public void WhereNobodyWalksAPlaceIsItsOwnNearestPoint()
    {
        Assert.Equal(new Vector2(2, 3), Ground.Nearest(new Vector2(2, 3)));
        Assert.False(Ground.TryFindWay(Vector2.Zero, new Vector2(2, 3), _way));
    }

    [Fact]
    public void WhoPassesAPlaceDoesNotSlowDownThere()
    {
        Lay(new Vector2(0, 0), new Vector2(9, 0), new Vector2(9, 3), new Vector2(0, 3));
        var walker = new SceneObject("Walker").AddComponent<Walker>();
        walker.Transform.Position = new Vector3(1, 1, 0);
        Assert.True(walker.GoTo(new Vector2(4, 1)) && walker.GoOnTo(new Vector2(8, 1)));
        Host.StepUntil(() => walker.Transform.Position.X >= 4, atMostSeconds: 5);
        Assert.Equal(walker.Speed, walker.Velocity.X, 0.01f);
        Host.StepUntil(() => walker.IsThere, atMostSeconds: 6);
        Assert.Equal(new Vector3(8, 1, 0), walker.Transform.Position);
    }

    private static SceneObject Lay(params Vector2[] corners)
    {
        var piece = new SceneObject("Piece");
        piece.AddComponent(typeof(GroundPiece), added => ((GroundPiece)added).Corners = corners);
        return piece;
    }
}
