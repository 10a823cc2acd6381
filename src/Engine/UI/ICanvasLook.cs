namespace Engine.UI;

/// <summary>A component that changes how its object and all below it are drawn.</summary>
public interface ICanvasLook
{
    bool IsRunning { get; }

    void Apply(ref CanvasLook look);
}
