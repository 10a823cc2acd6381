using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One of the values by which a shader can be steered.</summary>
internal readonly record struct GlShaderValue(string Name, int Place, UniformType Type, Vector4 Initial);
