namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that never dies and yet wants hits.</summary>
public interface IImmortalHitTarget
{
    bool NeedHit { get; }
}
