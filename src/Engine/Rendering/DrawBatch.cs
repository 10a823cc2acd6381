namespace Engine;

/// <summary>Triangles that the device draws in one go.</summary>
public readonly record struct DrawBatch(Texture? Texture, Material? Material, ShaderValues? Values, DrawMask? Mask, bool OnlyHides, int FirstIndex, int IndexCount);
