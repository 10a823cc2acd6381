/*
 * Lets an asset decide, by one predicate, which contents pass.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Accepts some contents.</summary>
public abstract class ContentFilter : DataAsset
{
    public abstract bool IsContentAllowed(BaseSlotContent content);
}
