namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Sets where a renderer of its object is drawn.</summary>
public sealed class SetSortingLayer : Component
{
    [Authored] private RendererType type = default;
    [Authored] private SortingLayerAndOrder sorting = new();

    public void Refresh()
    {
        Renderer? renderer = type switch
        {
            RendererType.Mesh => GetComponent<MeshRenderer>(),
            RendererType.Particle => GetComponent<Particles>(),
            RendererType.Trail => GetComponent<Trail>(),
            RendererType.Sprite => GetComponent<SpriteRenderer>(),
            _ => null,
        };
        if (renderer is null)
            return;
        renderer.SortingLayer = sorting.layerID;
        renderer.SortingOrder = sorting.order;
    }

    protected override void OnStart() => Refresh();

    /// <summary>The kind of renderer.</summary>
    public enum RendererType
    {
        Mesh = 0,
        Particle = 1,
        Trail = 2,
        Sprite = 3,
    }
}
