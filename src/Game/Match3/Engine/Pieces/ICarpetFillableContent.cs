namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content whose end may lay carpet in its slot.</summary>
public interface ICarpetFillableContent
{
    bool CanFillSlotWithCarpet { get; }
}
