using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class BoardTestersTests : GameTest
{
    private static readonly Int2 Cell = new(3, 3);

    /// <summary>Each in the place of the one before, with a move in between.</summary>
    [Fact]
    public void AnyPieceCanBePutOnACell()
    {
        Device.IsDebugBuild = true;
        KillAndStartGame();
        PlayLevel();
        WaitForLevel();
        var slots = Services.Resolve<Slots>();
        var page = Services.Resolve<Match3SceneSubmoduleCheatsPart>();
        foreach (var piece in page.GetContent().ToList())
        {
            piece.Action.DynamicInvoke();
            Services.Resolve<BaseMatch3SceneSubmodule>().InvokeSlotTap(slots[Cell]!);
            Assert.True(slots[Cell]!.GetContent().Exists(content => content.SceneObject.Name == piece.Name), piece.Name);
            if (piece.Name == "Cage")
                Assert.Equal((2, 2), (((UskoCage)slots[Cell]!.Block!).Layer, ((UskoCage)slots[Cell]!.Block!).SizeX));
            Host.Step(30);
        }
    }
}
