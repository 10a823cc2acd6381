namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Accepts contents with a colour.</summary>
public sealed class ColoredFilter : ContentFilter
{
    public override bool IsContentAllowed(BaseSlotContent content) => content is IColoredMatchable;
}
