using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Vector2 TextureAt, uint Rgba, Vector2 Extra = default);
