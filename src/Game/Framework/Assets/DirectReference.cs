/*
 * Holds the asset itself, so AssetsDatabaseProvider returns Value without looking up an id.
 */
namespace Orvat.Framework.Assets;

/// <summary>A reference that brings its asset along.</summary>
public sealed class DirectReference<T> : IAssetReference<T> where T : class
{
    [Authored] private T? _value = null;

    public DirectReference()
    {
    }

    public DirectReference(T value) => _value = value;

    public T? Value => _value;

    public object? ObjectValue => _value;

    /// <summary>
    /// Derived from the value by its type; a component answers with its object's name, and null or
    /// another type gives an empty id.
    /// </summary>
    public string AssetId => _value switch
    {
        SceneObject template => template.Name,
        Component component => component.SceneObject.Name,
        DataAsset data => data.Id,
        TextAsset text => text.Name,
        _ => "",
    };
}
