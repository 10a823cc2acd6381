namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content with a colour.</summary>
public interface IColored
{
    ItemColor Color { get; set; }

    void Repaint(ItemColor color);
}
