namespace Engine;

/// <summary>A shader with its values by name. Many drawables may share one; a copy is private.</summary>
public sealed class Material(string shader) : DataAsset
{
    private readonly Dictionary<string, object> _values = [];

    /// <summary>Content id of the fragment shader; empty for the plain one.</summary>
    public string Shader { get; } = shader;

    public IReadOnlyDictionary<string, object> Values => _values;

    /// <summary>Grows with every change of a value.</summary>
    public int Version { get; private set; }

    public float GetFloat(string name) => _values.TryGetValue(name, out var value) ? (float)value : 0;

    public Color GetColor(string name) => _values.TryGetValue(name, out var value) ? (Color)value : Color.White;

    public Vector4 GetVector(string name) => _values.TryGetValue(name, out var value) ? (Vector4)value : default;

    public Texture? GetTexture(string name) => _values.TryGetValue(name, out var value) ? (Texture)value : null;

    public void Set(string name, float value) => Change(name, value);

    public void Set(string name, Color value) => Change(name, value);

    public void Set(string name, Vector4 value) => Change(name, value);

    public void Set(string name, Texture value) => Change(name, value);

    public Material Copy()
    {
        var copy = new Material(Shader) { Id = Id };
        foreach (var (name, value) in _values)
            copy._values[name] = value;
        return copy;
    }

    private void Change(string name, object value)
    {
        if (_values.TryGetValue(name, out var known) && known.Equals(value))
            return;
        _values[name] = value;
        Version++;
    }
}
