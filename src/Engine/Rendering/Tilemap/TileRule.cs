namespace Engine;

/// <summary>A picture for a certain neighbourhood.</summary>
public sealed class TileRule : IAfterLoading
{
    /// <summary>
    /// Three rows as they look, from the top: "x" for the same tile, "." for another or none, "?" for either.
    /// "?x?/x?x/?.?" is an edge that looks down. The middle one is the tile itself.
    /// </summary>
    public string Around { get; set; } = "???/???/???";

    public Sprite? Sprite { get; set; }

    void IAfterLoading.AfterLoading()
    {
        if (Around.Split('/') is not { Length: 3 } rows || !rows.All(row => row.Length == 3 && row.All("x.?".Contains)))
            throw new FormatException($"'{Around}' is no neighbourhood: write three rows of x, . or ?, as in ?x?/x?x/?.?");
    }

    internal bool Fits(Tilemap map, Tile tile, int x, int y)
    {
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var wanted = Around[row * 4 + column];
                if (wanted != '?' && (map.Get(x + column - 1, y + 1 - row) == tile) != (wanted == 'x'))
                    return false;
            }
        return true;
    }
}
