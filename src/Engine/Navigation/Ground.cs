using System.Runtime.CompilerServices;

namespace Engine.Navigation;

/// <summary>All on which one can walk now, seen from above: up the picture is away. Knows the ways over it.</summary>
public static class Ground
{
    private static readonly List<GroundPiece> Pieces = [];
    private static Task<WayFinder>? _ways;

    private static WayFinder Ways => (_ways ??= FindWays()).GetAwaiter().GetResult();

    /// <summary>The point itself, or the one next to it on which one can stand.</summary>
    public static Vector2 Nearest(Vector2 point) => Ways.Nearest(point);

    /// <summary>Writes the corners of the shortest way, its end included. Who stands or wants to go beside the ground is led by its nearest point.</summary>
    /// <returns>False where no way leads; nothing is written then.</returns>
    public static bool TryFindWay(Vector2 from, Vector2 to, List<Vector2> way) => Ways.TryFind(from, to, way);

    internal static void Add(GroundPiece piece)
    {
        Pieces.Add(piece);
        _ways = null;
    }

    internal static void Remove(GroundPiece piece)
    {
        Pieces.Remove(piece);
        _ways = null;
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () =>
    {
        Pieces.Clear();
        _ways = null;
        FrameLoop.Subscribe(FramePhase.Settling, ExpectWalkers);
    });

    /// <summary>Whoever comes with a new ground sets out in the next frame, and the ways take a while: they are found as this one is drawn.</summary>
    private static void ExpectWalkers()
    {
        if (Pieces.Count > 0)
            _ways ??= FindWays();
    }

    private static Task<WayFinder> FindWays()
    {
        List<GroundShape> shapes = [.. Pieces.Select(piece => piece.Shape)];
        return Task.Run(() => new WayFinder(shapes));
    }
}
