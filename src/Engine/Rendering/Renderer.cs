namespace Engine;

/// <summary>A part of the scene that cameras see. Drawn by sorting layer, then order, then depth.</summary>
public abstract class Renderer : Component
{
    [Authored]
    public string SortingLayer { get; set; } = "";

    [Authored]
    public int SortingOrder { get; set; }

    [Authored]
    public Material? Material { get; set; }

    /// <summary>The rectangle in the world within which the part draws.</summary>
    public abstract Rect Bounds { get; }

    /// <summary>True for what lies over all cameras, in screen pixels.</summary>
    public virtual bool IsOverlay => false;

    protected internal abstract void Draw(DrawList list);
}
