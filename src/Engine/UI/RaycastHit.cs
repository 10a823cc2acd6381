namespace Engine.UI;

/// <summary>What lies under a finger: a graphic of a canvas, or a scene object by its collider.</summary>
public readonly record struct RaycastHit(SceneObject? Target, Graphic? Graphic, Vector3 WorldPoint)
{
    public bool IsInterface => Graphic is not null;
}
