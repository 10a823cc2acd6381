namespace Engine.UI;

/// <summary>How the shown part of an image grows.</summary>
public enum FillMethod
{
    /// <summary>All of it is shown.</summary>
    None,

    /// <summary>From the left, or reversed from the right.</summary>
    Horizontal,

    /// <summary>From the bottom, or reversed from the top.</summary>
    Vertical,

    /// <summary>Clockwise from the top about the middle, or reversed counter-clockwise.</summary>
    Radial,
}
