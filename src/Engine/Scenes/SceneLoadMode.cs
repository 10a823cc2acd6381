namespace Engine;

public enum SceneLoadMode
{
    /// <summary>In place of all loaded scenes; only what was kept across scenes lives on.</summary>
    Single,

    /// <summary>Beside the loaded scenes.</summary>
    Additive,
}
