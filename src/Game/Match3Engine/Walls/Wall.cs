namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Barriers between slots.</summary>
public class Wall : BaseLevelExtension
{
    [Inject] private Slots _slots = null!;

    /// <summary>Walls stand around the holes of the field too.</summary>
    [Authored] private bool _borderNonActiveSlots = false;

    public static string VertKey { get; } = "v";

    public static string HorizKey { get; } = "h";

    public static bool IsWall(Int2 coord, Side side, IReadOnlyDictionary<Int2, SlotSettings> slots, LevelExtensionInfo info) =>
        throw new NotImplementedException();

    /// <summary>Where the wall on a side of a cell is written down.</summary>
    public static (bool IsFound, Int2 Coord, bool IsVertical) GetCoord(
        Int2 coord, Side side, IReadOnlyDictionary<Int2, SlotSettings> slots) => throw new NotImplementedException();

    public override void Setup(LevelExtensionInfo info) => throw new NotImplementedException();
}
