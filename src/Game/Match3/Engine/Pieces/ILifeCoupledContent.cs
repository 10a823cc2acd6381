namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that shares its life with others.</summary>
public interface ILifeCoupledContent
{
    IReadOnlyList<BaseSlotContent?> LifeCoupledContent { get; }
}
