/*
 * Turns a skeleton's slots into quads, batched by texture in drawing order. Callers repeat Fill
 * with the same slot counter until it reaches SlotCount.
 */
namespace Engine.Animation;

internal static class SkeletonMesher
{
    /// <summary>Adds the pictures from <paramref name="slot"/> on that share one texture; returns it and the slot after them.</summary>
    public static Texture? Fill(Mesh mesh, Skeleton skeleton, ref int slot, Color tint)
    {
        Texture? texture = null;
        for (; slot < skeleton.SlotCount; slot++)
        {
            if (skeleton.PictureOf(slot, out var place, out var color)?.Sprite is not { } sprite || color.A <= 0)
                continue;
            // Leaves slot on the picture that did not fit, so the next call begins with it:
            // textures A, A, B give two quads, then one.
            if (texture is not null && sprite.Texture != texture)
                break;
            texture = sprite.Texture;
            var first = mesh.Vertices.Count;
            mesh.AddQuad(sprite.PixelRect, sprite.TextureRect, color * tint);
            // Only the new quad is moved; vertices before first are already in the figure's
            // coordinates.
            for (var i = first; i < mesh.Vertices.Count; i++)
            {
                var vertex = mesh.Vertices[i];
                var at = Vector2.Transform(new Vector2(vertex.Position.X, vertex.Position.Y), place);
                mesh.Vertices[i] = vertex with { Position = new Vector3(at, 0) };
            }
        }
        return texture;
    }
}
