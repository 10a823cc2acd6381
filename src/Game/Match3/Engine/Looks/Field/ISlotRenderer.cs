namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the ground below the slots.</summary>
public interface ISlotRenderer
{
    void Build(List<Int2> slots);

    void Clear();
}
