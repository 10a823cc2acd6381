namespace Engine.UI;

/// <summary>A component that changes the triangles of the graphics beside it each time they are made. A change of its own marks them stale.</summary>
public interface IMeshEffect
{
    bool IsRunning { get; }

    void Apply(Graphic graphic, Mesh mesh);
}
