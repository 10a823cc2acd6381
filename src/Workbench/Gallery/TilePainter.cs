using Engine;

namespace Workbench.Gallery;

/// <summary>Fills a tilemap from rows as they look: "x" is a tile, anything else is a hole.</summary>
public sealed class TilePainter : Component
{
    [Authored]
    public Tile? Tile { get; set; }

    [Authored]
    public List<string> Rows { get; set; } = [];

    protected override void OnWake()
    {
        var map = SceneObject.RequireComponent<Tilemap>();
        for (var row = 0; row < Rows.Count; row++)
            for (var x = 0; x < Rows[row].Length; x++)
                if (Rows[row][x] == 'x')
                    map.Set(x, Rows.Count - 1 - row, Tile);
        map.Refresh();
    }
}
