namespace Engine;

/// <summary>
/// A shader with its values. Many drawables may share one, and then change together; a <see cref="Copy"/> is private.
/// Values for a single drawable stand in its <see cref="Renderer.Values"/>.
/// </summary>
public sealed class Material : DataAsset
{
    private ShaderValues? _values;

    /// <summary>One of the engine's own shaders, such as "additive", or the id of a shader in content.</summary>
    public string Shader { get; set; } = "";

    public Dictionary<string, float> Floats { get; set; } = [];

    public Dictionary<string, Color> Colors { get; set; } = [];

    public Dictionary<string, Sprite> Pictures { get; set; } = [];

    /// <summary>Put together when first asked for, since pictures need the window.</summary>
    public ShaderValues Values => _values ??= ReadAuthored();

    public Material Copy()
    {
        var copy = new Material { Id = Id, Shader = Shader };
        Values.CopyTo(copy.Values);
        return copy;
    }

    private ShaderValues ReadAuthored()
    {
        var values = new ShaderValues();
        foreach (var (name, value) in Floats)
            values.Set(name, value);
        foreach (var (name, value) in Colors)
            values.Set(name, value);
        foreach (var (name, sprite) in Pictures)
            values.Set(name, sprite.Texture);
        return values;
    }
}
