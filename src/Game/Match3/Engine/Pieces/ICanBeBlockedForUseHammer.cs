namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that keeps the hammer from some of its slots.</summary>
public interface ICanBeBlockedForUseHammer
{
    bool IsBlockedForUseHammer(Slot slot);
}
