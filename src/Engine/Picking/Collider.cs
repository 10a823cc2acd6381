using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A flat shape in the world that points can be tested against.</summary>
public abstract class Collider : Component
{
    internal static List<Collider> Running { get; } = [];

    /// <summary>Whether pointer events reach the object through its shape.</summary>
    [Authored]
    public bool TakesPointers { get; set; } = true;

    /// <summary>Whether a shape on a layer covers a point of the world.</summary>
    public static bool IsAnyAt(Vector2 point, string layer)
    {
        foreach (var collider in Running)
            if (collider.SceneObject.Layer == layer && collider.Contains(point))
                return true;
        return false;
    }

    public bool Contains(Vector2 worldPoint)
    {
        var depth = Transform.Position.Z;
        return Matrix4x4.Invert(Transform.World, out var inverse)
            && ContainsLocal(Vector2.Transform(worldPoint, inverse) + new Vector2(inverse.M31, inverse.M32) * depth);
    }

    protected abstract bool ContainsLocal(Vector2 point);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Running.Clear);
}
