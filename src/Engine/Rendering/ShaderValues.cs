namespace Engine;

/// <summary>What a shader is told beyond its picture, by the names it uses.</summary>
public sealed class ShaderValues
{
    private readonly Dictionary<string, float> _floats = [];
    private readonly Dictionary<string, Vector4> _vectors = [];
    private readonly Dictionary<string, Texture> _textures = [];

    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    public Color GetColor(string name) => _vectors.TryGetValue(name, out var value) ? new Color(value.X, value.Y, value.Z, value.W) : Color.White;

    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);

    public void Set(string name, float value) => _floats[name] = value;

    public void Set(string name, Vector4 value) => _vectors[name] = value;

    public void Set(string name, Color value) => _vectors[name] = new Vector4(value.R, value.G, value.B, value.A);

    public void Set(string name, Texture value) => _textures[name] = value;

    internal float? FindFloat(string name) => _floats.TryGetValue(name, out var value) ? value : null;

    internal Vector4? FindVector(string name) => _vectors.TryGetValue(name, out var value) ? value : null;

    public void CopyTo(ShaderValues other)
    {
        foreach (var (name, value) in _floats)
            other._floats[name] = value;
        foreach (var (name, value) in _vectors)
            other._vectors[name] = value;
        foreach (var (name, value) in _textures)
            other._textures[name] = value;
    }
}
