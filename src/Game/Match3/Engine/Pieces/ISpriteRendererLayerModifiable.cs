namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that can be drawn on another layer.</summary>
public interface ISpriteRendererLayerModifiable
{
    void SetLayerImage(SortingLayerAndOrder layerBinder);
}
