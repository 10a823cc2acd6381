namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content with several looks.</summary>
public interface IVariableSlotContentView
{
    IReadOnlyList<int> GetAvailableVariants();
}
