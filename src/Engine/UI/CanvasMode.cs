namespace Engine.UI;

public enum CanvasMode
{
    /// <summary>Lies over everything that cameras see; one unit of its world is one pixel of the screen.</summary>
    Overlay,

    /// <summary>Fills the view of its camera and shares the world with everything else.</summary>
    Camera,

    /// <summary>Stands in the world where its own transform puts it.</summary>
    World,
}
