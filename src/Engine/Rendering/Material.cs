namespace Engine;

/// <summary>
/// A shader with its values. Many drawables may share one, and then change together; a <see cref="Copy"/> is private.
/// Values for a single drawable stand in its <see cref="Renderer.Values"/>.
/// </summary>
public sealed class Material : DataAsset, IAfterLoading
{
    /// <summary>One of the engine's own shaders, such as "additive", or the id of a shader in content.</summary>
    public string Shader { get; set; } = "";

    public Dictionary<string, float> Floats { get; set; } = [];

    public Dictionary<string, Color> Colors { get; set; } = [];

    public Dictionary<string, Sprite> Pictures { get; set; } = [];

    public ShaderValues Values { get; } = new();

    public Material Copy()
    {
        var copy = new Material { Id = Id, Shader = Shader };
        Values.CopyTo(copy.Values);
        return copy;
    }

    void IAfterLoading.AfterLoading()
    {
        foreach (var (name, value) in Floats)
            Values.Set(name, value);
        foreach (var (name, value) in Colors)
            Values.Set(name, value);
        foreach (var (name, sprite) in Pictures)
            Values.Set(name, sprite.Texture);
    }
}
