namespace Engine.UI;

/// <summary>A component that places rectangles: its children, or its own.</summary>
public interface ILayoutController
{
    bool IsRunning { get; }

    /// <summary>Second call of the layout pass, from the outermost rectangles inwards.</summary>
    void PlaceHorizontal();

    /// <summary>Last call of the pass.</summary>
    void PlaceVertical();
}
