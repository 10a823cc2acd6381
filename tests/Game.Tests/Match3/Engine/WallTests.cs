using NSubstitute;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public sealed class WallTests : IDisposable
{
    private readonly EngineServices _services = new(
        """_slotSize="1" """,
        ("slot", "<Object><Slot/></Object>"),
        ("walls", "<Object><Wall/></Object>"),
        ("walls-at-holes", """<Object><Wall _borderNonActiveSlots="true"/></Object>"""));

    /// <summary>Walls are named by the cell whose left (v) or lower (h) edge they are.</summary>
    [Theory]
    [InlineData("walls", "h11", "11", Side.Bottom, true)]
    [InlineData("walls", "h11", "10", Side.Top, true)]
    [InlineData("walls", "h11", "11", Side.Left, false)]
    [InlineData("walls", "v11", "11", Side.BottomLeft, false)]
    [InlineData("walls", "v11 h11", "11", Side.BottomLeft, true)]
    [InlineData("walls", "v11 h11", "00", Side.TopRight, true)]
    [InlineData("walls", "v11 h01", "11", Side.BottomLeft, false)]
    [InlineData("walls", "v21 h11", "11", Side.BottomRight, true)]
    [InlineData("walls", "v22", "12", Side.BottomRight, false)]
    [InlineData("walls-at-holes", "v22", "12", Side.BottomRight, true)]
    [InlineData("walls-at-holes", "", "12", Side.BottomRight, false)]
    public void WallsStopChips(string template, string walls, string from, Side to, bool isBlocked)
    {
        // Three by three, with a hole in the middle of the right half.
        var design = new LevelDesign { fieldSize = new Int2(3, 3) };
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                if (template == "walls" || (x, y) != (1, 1))
                    design.slots.Add(new SlotSettings(x, y));
        _services.Slots.InitializeAll(design.slots.ConvertAll(settings =>
        {
            var slot = _services.Content.Emit<Slot>("slot")!;
            slot.position = settings.position;
            return slot;
        }), design.fieldSize);
        _services.Session.CurrentSessionInfo.Returns(new SessionInfo(
            design, 1, PresetColorChipData.Default, Substitute.For<IMatch3ResourcesProvider>(), _services.Session));
        var info = new BaseLevelExtension.LevelExtensionInfo(template);
        foreach (var wall in walls.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            info[At(wall[1..]), createIfNeeded: true]![wall[..1]].Bool = true;

        _services.Content.Emit<Wall>(template)!.Setup(info);

        Assert.Equal(isBlocked, _services.Slots[At(from)]!.IsMovementBlockedFromSide(to));
    }

    public void Dispose() => _services.Dispose();

    private static Int2 At(string cell) => new(cell[0] - '0', cell[1] - '0');
}
