using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>What shows the player a place on the field.</summary>
public sealed class PointingTests : LevelTest
{
    [Fact]
    public void AFingerStandsOnItsSlot()
    {
        Start("meadow_1_1");
        Services.Create(Host.Read<SceneObject>("hint", """
            <Object><FingerHint _hintType="DoubleTap" _localPosition="(2,3)" _fingerTemplate="hints/finger" _positionOffset="1 0 0" /></Object>
            """));
        Host.Step(3);
        var finger = Scenes.Active.Find<Animator>()!;
        Assert.Equal((Slots[new Int2(2, 3)]!.Transform.Position + Vector3.UnitX, "double-tap"), (finger.Transform.Position, finger.State));
    }

    /// <summary>Nobody can take hold of a crate, but boosters are made for such things.</summary>
    [Fact]
    public void WithABoosterInHandTheMouseFramesACrateToo()
    {
        Start("crates_16_1");
        Host.Step(90);
        var crate = Slots.All.First(slot => slot.HasContent(content => content.SceneObject.Name == "Crate"));
        var aim = Scenes.Active.Find<SlotUnderPointer>()!.SceneObject.Find("Aim")!;
        Host.Input.Move(Camera.Main!.WorldToScreen(crate.Transform.Position));
        Host.Step(2);
        Assert.False(aim.IsActive);
        Services.Resolve<Match3SceneSubmodule>().SelectBooster(1);
        Host.Step(2);
        Assert.Equal((true, crate.Transform.Position), (aim.IsActive, aim.Transform.Position));
    }

    /// <summary>A ring has an edge inside, too, and what touches it only by a corner has its own.</summary>
    [Fact]
    public void CellsAreSurroundedByTheirEdges()
    {
        Start("meadow_1_1");
        var shadow = Services.Create(Host.Read<SceneObject>("screen", """
            <Rect><Canvas mode="camera" /><Rect name="Shadow" anchors="fill"><ShadowMesh /><M3PrimitiveShadow><_lines><Item lineSize="10" /></_lines></M3PrimitiveShadow></Rect></Rect>
            """)).Find("Shadow")!;
        var ring = Enumerable.Range(0, 9).Select(i => new Int2(1 + i % 3, 1 + i / 3)).Where(cell => cell != new Int2(2, 2));
        shadow.GetComponent<M3PrimitiveShadow>()!.Surround([.. ring, new Int2(4, 4)]);
        Host.Step(20);
        Assert.Equal([12, 4, 4], shadow.Components.OfType<LineGraphic>().Select(line => line.Mesh.Vertices.Count / 4).OrderDescending());
    }
}
