namespace Engine.UI;

/// <summary>A component that lets touches reach its object and all below it only at some points.</summary>
public interface IRaycastFilter
{
    bool IsRunning { get; }

    /// <summary>The point is one of the canvas's world.</summary>
    bool AcceptsTouch(Vector3 point);
}
