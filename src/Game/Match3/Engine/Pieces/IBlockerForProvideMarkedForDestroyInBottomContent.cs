namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A block that passes the mark of its end on to the content below.</summary>
public interface IBlockerForProvideMarkedForDestroyInBottomContent;
