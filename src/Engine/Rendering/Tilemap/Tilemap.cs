using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Tiles on a grid; cell (0, 0) stands with its lower left corner at the object.</summary>
public sealed class Tilemap : Renderer
{
    private readonly Dictionary<(int X, int Y), Tile> _tiles = [];
    private readonly Dictionary<Texture, Mesh> _meshes = [];
    private Rect _area;

    /// <summary>A cell's side in units.</summary>
    [Authored]
    public float CellSize { get; set; } = 1;

    [Authored]
    public Color Color { get; set; } = Color.White;

    public override Rect Bounds
    {
        get
        {
            var min = Transform.LocalToWorld(new Vector3(_area.Min, 0));
            var max = Transform.LocalToWorld(new Vector3(_area.Max, 0));
            return Rect.FromMinMax(Vector2.Min(new(min.X, min.Y), new(max.X, max.Y)), Vector2.Max(new(min.X, min.Y), new(max.X, max.Y)));
        }
    }

    public Tile? Get(int x, int y) => _tiles.GetValueOrDefault((x, y));

    /// <summary>Fills or, with none, empties a cell. Pictures follow with the next <see cref="Refresh"/>.</summary>
    public void Set(int x, int y, Tile? tile)
    {
        if (tile is null)
            _tiles.Remove((x, y));
        else
            _tiles[(x, y)] = tile;
    }

    public void Clear()
    {
        _tiles.Clear();
        Refresh();
    }

    /// <summary>Chooses every cell's picture anew.</summary>
    public void Refresh()
    {
        foreach (var mesh in _meshes.Values)
            mesh.Clear();
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var ((x, y), tile) in _tiles)
        {
            if (tile.Choose(this, x, y) is not { } sprite)
                continue;
            if (!_meshes.TryGetValue(sprite.Texture, out var mesh))
                _meshes[sprite.Texture] = mesh = new Mesh();
            // A picture as wide as it was drawn for the cell, whatever its pixels.
            var scale = CellSize / sprite.Size.X;
            var pixels = sprite.PixelRect;
            var corner = (new Vector2(x, y) + new Vector2(0.5f)) * CellSize;
            var at = new Rect(corner + pixels.Min * scale, pixels.Size * scale);
            mesh.AddQuad(at, sprite.TextureRect, Color.White);
            (min, max) = (Vector2.Min(min, at.Min), Vector2.Max(max, at.Max));
        }
        _area = _tiles.Count == 0 ? default : Rect.FromMinMax(min, max);
    }

    protected internal override void Draw(DrawList list)
    {
        if (!Bounds.Overlaps(list.View))
            return;
        foreach (var (texture, mesh) in _meshes)
            if (mesh.Triangles.Count > 0)
                list.Add(this, texture, CollectionsMarshal.AsSpan(mesh.Vertices), CollectionsMarshal.AsSpan(mesh.Triangles), Transform.World, Color, Material);
    }
}
