namespace Engine.UI;

/// <summary>How a canvas scales its reference resolution to a screen of another shape.</summary>
public enum CanvasFit
{
    /// <summary>All of the reference resolution is seen, with room to spare on one axis.</summary>
    Inside,

    /// <summary>The reference resolution covers the screen and is cut on one axis.</summary>
    Outside,

    Width,
    Height,
}
