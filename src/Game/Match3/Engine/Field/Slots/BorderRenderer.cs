/*
 * Turns two lists of wall positions into quads of a single mesh. A rebuild empties the mesh, adds
 * upright walls, level walls and, if wanted, the ends that FindEnds derives from both lists, then
 * sets material and sorting. Sizes stay in slots until AddPieces multiplies them by the slot size.
 */
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the walls as one mesh.</summary>
public sealed class BorderRenderer : FrameworkBehaviour<IMatch3Scene>
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Authored] private Material? material = null;
    [Authored] private SortingLayerAndOrder sorting = new();

    /// <summary>Offsets and scales count in slots.</summary>
    [Authored] private Vector2 vBorderOffset = default;

    [Authored] private Vector2 vBorderScale = new(0.2f, 1);
    [Authored] private Vector2 hBorderOffset = default;
    [Authored] private Vector2 hBorderScale = new(1, 0.2f);

    /// <summary>Open ends of walls get a piece of their own.</summary>
    [Authored] private bool corners = true;

    [Authored] private Vector2 cornerOffset = default;
    [Authored] private Vector2 cornerScale = new(0.2f, 0.2f);

    /// <summary>The parts of the picture for upright and level walls and for ends, from 0 to 1, counted from its top left.</summary>
    [Authored] private Rect vB = new(0, 0, 1, 1);

    [Authored] private Rect hB = new(0, 0, 1, 1);
    [Authored] private Rect cR = new(0, 0, 1, 1);
    private List<Int2> _verticalWalls = [];
    private List<Int2> _horizontalWalls = [];

    public MeshRenderer MeshRenderer => SceneObject.RequireComponent<MeshRenderer>();

    /// <summary>
    /// The lists are kept by reference, so later changes to them show up in the next Rebuild
    /// without arguments.
    /// </summary>
    public void Rebuild(List<Int2> verticalWalls, List<Int2> horizontalWalls)
    {
        (_verticalWalls, _horizontalWalls) = (verticalWalls, horizontalWalls);
        Rebuild();
    }

    public void Rebuild()
    {
        var renderer = MeshRenderer;
        renderer.Mesh.Clear();
        // The half slot puts the middle of an upright wall halfway along its length: at (2, 3)
        // with the default size it covers x from 1.9 to 2.1 and y from 3 to 4.
        AddPieces(renderer.Mesh, _verticalWalls, new Vector2(0, 0.5f) + vBorderOffset, vBorderScale, vB);
        AddPieces(renderer.Mesh, _horizontalWalls, new Vector2(0.5f, 0) + hBorderOffset, hBorderScale, hB);
        if (corners)
            AddPieces(renderer.Mesh, FindEnds(), cornerOffset, cornerScale, cR);
        renderer.Material = material;
        renderer.SortingLayer = sorting.layerID;
        renderer.SortingOrder = sorting.order;
    }

    public void Clear() => Rebuild([], []);

    private void AddPieces(Mesh mesh, IEnumerable<Int2> positions, Vector2 middle, Vector2 size, Rect part)
    {
        if (size.X == 0 || size.Y == 0)
            return;
        var picture = MeshRenderer.Picture?.WholeTextureRect ?? new Rect(0, 0, 1, 1);
        // The part is relative to the picture: if the picture spans 0.5 to 1 of the texture, a
        // part starting at 0.5 starts at 0.75.
        var texture = new Rect(picture.Min + part.Min * picture.Size, part.Size * picture.Size);
        var slotSize = ((BaseMatch3SceneSubmodule)_match3Scene).M3Settings.SlotSize;
        foreach (var position in positions)
            mesh.AddQuad(new Rect((position.ToVector2() + middle - size / 2) * slotSize, size * slotSize), texture, Color.White);
    }

    /// <summary>
    /// Distinct gives an upright and a level wall that end at the same point one shared piece.
    /// </summary>
    private IEnumerable<Int2> FindEnds() =>
        FindEnds(_horizontalWalls, Int2.Right).Concat(FindEnds(_verticalWalls, Int2.Up)).Distinct();

    private static IEnumerable<Int2> FindEnds(List<Int2> walls, Int2 direction)
    {
        // Level walls at (0, 0) and (1, 0) give the ends (0, 0) and (2, 0); the joint at (1, 0)
        // gives none.
        foreach (var wall in walls)
        {
            if (!walls.Contains(wall - direction))
                yield return wall;
            if (!walls.Contains(wall + direction))
                yield return wall + direction;
        }
    }
}
