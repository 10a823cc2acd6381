namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Accepts some contents.</summary>
public abstract class ContentFilter : DataAsset
{
    public abstract bool IsContentAllowed(BaseSlotContent content);
}

/// <summary>Accepts what has a colour for matches.</summary>
public sealed class ColoredFilter : ContentFilter
{
    public override bool IsContentAllowed(BaseSlotContent content) => content is IColoredMatchable;
}

/// <summary>Accepts what any of its filters accepts, and everything without filters.</summary>
public class FilterContainer
{
    [Authored] private ContentFilter[] _filters = [];

    public bool IsFiltersEmpty() => _filters.Length == 0;

    public bool IsContentAllowed(BaseSlotContent? content) =>
        IsFiltersEmpty() || (content is not null && Array.Exists(_filters, filter => filter.IsContentAllowed(content)));
}
