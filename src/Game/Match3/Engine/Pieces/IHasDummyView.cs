namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that can show what a level file makes of it, without being played.</summary>
public interface IHasDummyView
{
    void InitDummyView(SlotContentData info);
}
