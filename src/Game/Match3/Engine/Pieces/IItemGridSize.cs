namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that covers several cells.</summary>
public interface IItemGridSize
{
    int SizeX { get; }

    int SizeY { get; }
}
