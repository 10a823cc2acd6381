namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that is worth to boomerangs what lies below it.</summary>
public interface IBoomerangWeightFromDownContentGetter
{
    BaseSlotContent? DownContent { get; }
}
