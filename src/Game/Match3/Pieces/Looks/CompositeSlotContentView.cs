using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Any views together. A colour is for the main one.</summary>
public sealed class CompositeSlotContentView : GenericCompositeSlotContentView<BaseSlotContentView>, IColoredView
{
    public void SetColor(ItemColor color) => (MainView as IColoredView)?.SetColor(color);
}
