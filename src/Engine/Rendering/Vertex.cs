using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A corner of what is drawn. The colour's alpha is straight, in the order of <see cref="Color.ToRgba"/>; textures hold theirs multiplied in.
/// <paramref name="Extra"/> is for the material's shader.
/// </summary>
/// <param name="TextureAt">From 0 to 1, counted from the texture's top left.</param>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector2 TextureAt, uint Rgba, Vector2 Extra = default);
