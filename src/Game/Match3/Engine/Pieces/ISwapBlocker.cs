namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that keeps its slot from being swapped.</summary>
public interface ISwapBlocker;
