namespace Orvat.Framework;

/// <summary>A sorting layer and a place in it, among a component's settings.</summary>
public sealed class SortingLayerBinder
{
    /// <summary>Its place among the layers, counted from the back.</summary>
    [Authored] private uint _tagMangerId = 0;
    [Authored] private int _sortingOrder = 0;

    public int UniqueId => (int)_tagMangerId;

    public string Name => SortingLayers.NameOf(UniqueId);

    public int SortingOrder => _sortingOrder;

    public override string ToString() => $"SortingLayerName {Name}";
}
