namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Sets where a renderer of its object is drawn.</summary>
public sealed class SetSortingLayer : Component
{
    [Authored] private RendererType type = default;
    [Authored] private SortingLayerAndOrder sorting = new();

    public void Refresh() => throw new NotImplementedException();

    protected override void OnStart() => throw new NotImplementedException();

    /// <summary>The kind of renderer.</summary>
    public enum RendererType
    {
        Mesh = 0,
        Particle = 1,
        Trail = 2,
        Sprite = 3,
    }
}
