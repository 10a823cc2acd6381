namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where a renderer is drawn.</summary>
public struct SortingLayerAndOrder()
{
    [Authored] public string layerID = "";
    [Authored] public int order = 0;
}
