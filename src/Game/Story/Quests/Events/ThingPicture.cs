using Engine.UI;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Shows something that stands in the world just as it stands there now, in place of the image beside it.</summary>
public sealed class ThingPicture : Component
{
    [Authored] private SceneObject _part = null!;

    /// <summary>Of what lies about farther than that, such as lights along a way, the picture shows those in the middle.</summary>
    [Authored] private float _reach = 1.4f;

    /// <returns>Whether there was anything to see.</returns>
    public bool TryShow(SceneObject thing)
    {
        var middle = thing.Transform.Position;
        // What shines has a material of its own, and would be a white spot here.
        var parts = thing.GetComponentsInChildren<SpriteRenderer>()
            .Where(part => part is { IsRunning: true, Sprite: not null, Material: null, Color.A: > 0 } && Vector3.Distance(part.Transform.Position, middle) <= _reach)
            .OrderBy(part => part.SortingOrder).ThenByDescending(part => part.Transform.Position.Z).ToList();
        if (parts.Count == 0)
            return false;
        var seen = Rect.FromMinMax(
            new Vector2(parts.Min(part => part.Bounds.Min.X), parts.Min(part => part.Bounds.Min.Y)),
            new Vector2(parts.Max(part => part.Bounds.Max.X), parts.Max(part => part.Bounds.Max.Y)));
        var room = ((RectTransform)Transform).Size / seen.Size;
        GetComponent<Image>()!.Enabled = false;
        foreach (var part in parts)
            Copy(part, seen.Center, Math.Min(room.X, room.Y));
        return true;
    }

    private void Copy(SpriteRenderer part, Vector2 center, float pixelsPerUnit)
    {
        var (sprite, world) = (part.Sprite!, part.Transform.World);
        var image = _part.Create(SceneObject).GetComponent<Image>()!;
        (image.Sprite, image.Color) = (sprite, part.Color);
        var place = (RectTransform)image.Transform;
        place.Pivot = sprite.Pivot;
        place.SizeDelta = part.Size * pixelsPerUnit;
        place.AnchoredPosition = (new Vector2(world.M41, world.M42) - center) * pixelsPerUnit;
        place.LocalRotation = new Vector3(0, 0, part.Transform.Angle);
        var width = new Vector2(world.M11, world.M12).Length();
        var height = (world.M11 * world.M22 - world.M12 * world.M21) / width;
        place.LocalScale = new Vector3(part.IsFlippedX ? -width : width, part.IsFlippedY ? -height : height, 1);
    }
}
