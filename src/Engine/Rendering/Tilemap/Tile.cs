namespace Engine;

/// <summary>What fills a cell of a tilemap. It looks for its picture by what stands around it.</summary>
public sealed class Tile : DataAsset
{
    /// <summary>Shown where no rule fits.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>The first one that fits counts.</summary>
    public List<TileRule> Rules { get; set; } = [];

    internal Sprite? Choose(Tilemap map, int x, int y)
    {
        foreach (var rule in Rules)
            if (rule.Fits(map, this, x, y))
                return rule.Sprite;
        return Sprite;
    }
}
