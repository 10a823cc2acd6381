namespace Engine.UI;

public enum ImageType
{
    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>The sprite's border keeps its size; edges and middle stretch.</summary>
    Sliced,

    /// <summary>The sprite's border keeps its size; edges and middle repeat.</summary>
    Tiled,
}
