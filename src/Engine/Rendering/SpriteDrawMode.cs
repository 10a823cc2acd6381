namespace Engine;

public enum SpriteDrawMode
{
    /// <summary>As large as the picture.</summary>
    Simple,

    /// <summary>Stretched to a size of its own; the picture's border keeps its width.</summary>
    Sliced,

    /// <summary>The picture's middle repeats to fill a size of its own.</summary>
    Tiled,
}
