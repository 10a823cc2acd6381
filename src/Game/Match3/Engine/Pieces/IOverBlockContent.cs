namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that lies over the block of a slot.</summary>
public interface IOverBlockContent
{
    bool IsFallingBlocker { get; }
}
