namespace Engine.UI;

/// <summary>What lies under a finger: an object of a canvas, with its graphic if that was touched, or a scene object by its collider.</summary>
public readonly record struct RaycastHit(SceneObject? Target, Graphic? Graphic, Vector3 WorldPoint)
{
    public bool IsInterface => Target?.Transform is RectTransform;
}
