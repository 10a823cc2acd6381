using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class BoardTestersTests : GameTest
{
    private static readonly Int2 Cell = new(3, 3);

    public BoardTestersTests()
    {
        Device.IsDebugBuild = true;
        KillAndStartGame();
        PlayLevel();
        WaitForLevel();
    }

    private static Match3SceneSubmoduleCheatsPart Page => Services.Resolve<Match3SceneSubmoduleCheatsPart>();

    /// <summary>Each in the place of the one before.</summary>
    [Fact]
    public void AnyPieceCanBePutOnACell()
    {
        var slots = Services.Resolve<Slots>();
        foreach (var piece in Page.GetContent().ToList())
        {
            piece.Action.DynamicInvoke();
            Services.Resolve<BaseMatch3SceneSubmodule>().InvokeSlotTap(slots[Cell]!);
            // Parts of a belt become one, and magnets need each other.
            if (piece.Name is "BeltPart" or "Magnet" or "MagnetRainbow")
                continue;
            Assert.True(slots[Cell]!.GetContent().Exists(content => content.SceneObject.Name == piece.Name), piece.Name);
            if (piece.Name is "ColumnTop" or "Louvers")
                Assert.Equal(1, ((ILayered)slots[Cell]!.GetTopContent()!).Layer);
            if (piece.Name == "Cage")
                Assert.Equal((2, 2), (((UskoCage)slots[Cell]!.Block!).Layer, ((UskoCage)slots[Cell]!.Block!).SizeX));
            Host.Step(30);
        }
    }

    [Fact]
    public void TheNextPieceHasAsManyLayersAsWanted()
    {
        var slot = Services.Resolve<Slots>()[Cell]!;
        foreach (var layers in (int[])[2, 1])
        {
            Page.Entries().Single(item => item.Name.StartsWith("Layers")).Action.DynamicInvoke(layers);
            Page.GetContent().Single(piece => piece.Name == "Rope").Action.DynamicInvoke();
            Services.Resolve<BaseMatch3SceneSubmodule>().InvokeSlotTap(slot);
            Assert.Equal(layers, ((ILayered)slot.Block!).Layer);
        }
    }

    [Fact]
    public void TheHudGoesAndComesAndTheSlotsTellWhatKeepsChipsOut()
    {
        Press("Show Hud");
        Host.Step(60);
        Assert.False(IsHudSeen());
        Press("Show Hud");
        Host.Step(60);
        Assert.True(IsHudSeen());
        Press("Is Debug View");
        Host.Step();
        Assert.Equal(Services.Resolve<Slots>().All.Count, Count());
        Press("Is Debug View");
        Host.Step();
        Assert.Equal(0, Count());

        static bool IsHudSeen() => Scenes.Active.Find<UskoMovesCounter>() is { SceneObject.IsActive: true };
        static int Count() => Services.Resolve<Slots>().All.Count(slot => slot.SceneObject.GetComponentsInChildren<SlotDebugView>().Count > 0);
        static void Press(string entry) => Page.Entries().Single(item => item.Name == entry).Action.DynamicInvoke();
    }
}
