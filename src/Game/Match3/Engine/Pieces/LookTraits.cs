namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>An object with named animation states.</summary>
public interface IAnimated
{
    IEnumerable<string> GetAnimationNames();
}

/// <summary>A content that can be faded.</summary>
public interface IAlfaSettable
{
    void SetAlphaForRenderer(float alpha);
}

/// <summary>A content that can show what a level file makes of it, without being played.</summary>
public interface IHasDummyView
{
    void InitDummyView(SlotContentData info);
}

/// <summary>A content that can be drawn on another layer.</summary>
public interface ISpriteRendererLayerModifiable
{
    void SetLayerImage(SortingLayerAndOrder layerBinder);
}

/// <summary>A content with several looks.</summary>
public interface IVariableSlotContentView
{
    IReadOnlyList<string> GetAvailableVariants();
}
