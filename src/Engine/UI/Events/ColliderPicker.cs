/*
 * Adds the colliders under a screen point to a list of pointer hits. Enabled pickers stand in a
 * static list, which RaycastAll walks from newest to oldest; each appends its own hits, sorted by
 * depth, and adds none without a running camera.
 */
using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>Lets scene objects with a <see cref="Collider"/> get pointer events through the camera on the same object.</summary>
public sealed class ColliderPicker : Component
{
    private static readonly List<ColliderPicker> Running = [];

    internal static void RaycastAll(Vector2 screenPoint, List<RaycastHit> hits)
    {
        for (var i = Running.Count - 1; i >= 0; i--)
            Running[i].Raycast(screenPoint, hits);
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);

    private void Raycast(Vector2 screenPoint, List<RaycastHit> hits)
    {
        if (GetComponent<Camera>() is not { IsRunning: true } camera)
            return;
        var point = camera.ScreenToWorld(screenPoint);
        // Sorting begins here, so hits already listed, from the interface or newer pickers, stay
        // in front whatever their depth.
        var first = hits.Count;
        foreach (var collider in Collider.Running)
        {
            if (!collider.TakesPointers || !collider.Contains(new Vector2(point.X, point.Y)))
                continue;
            // The nearest comes first, and among equals the newest.
            var depth = collider.Transform.Position.Z;
            var place = first;
            // With Z 1 and 3 listed, another 3 stops at the old 3 and goes in before it.
            while (place < hits.Count && hits[place].WorldPoint.Z < depth)
                place++;
            hits.Insert(place, new RaycastHit(collider.SceneObject, null, point with { Z = depth }));
        }
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Running.Clear);
}
