using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Match3;

/// <summary>What shows the player a place on the field.</summary>
public sealed class PointingTests : LevelTest
{
    [Fact]
    public void AFingerAndALineShowACell()
    {
        Start("meadow_1_1");
        Services.Create(Host.Read<SceneObject>("finger", """
            <Object><FingerHint _hintType="Swap" _moveDirection="Down" _localPosition="(2,3)" _fingerTemplate="hints/finger" _positionOffset="1 0 0" /></Object>
            """));
        var shadow = Services.Create(Host.Read<SceneObject>("shadow", """
            <Rect><Canvas mode="camera" />
              <Rect name="Shadow" anchors="fill"><ShadowMesh />
                <M3PrimitiveShadow><_lines><Item lineSize="10"><points>
                  <Item cellMatrixPosition="1 1" corner="BottomLeft" /><Item cellMatrixPosition="1 1" corner="TopLeft" />
                  <Item cellMatrixPosition="1 1" corner="TopRight" /><Item cellMatrixPosition="1 1" corner="BottomRight" />
                </points></Item></_lines></M3PrimitiveShadow>
              </Rect>
            </Rect>
            """));
        Host.Step(20);

        var finger = Scenes.Active.Find<Animator>()!;
        Assert.Equal((Slots[new Int2(2, 3)]!.Transform.Position + Vector3.UnitX, "swap-down"), (finger.Transform.Position, finger.State));
        var line = shadow.Find("Shadow")!.GetComponent<LineGraphic>()!;
        Assert.NotEmpty(line.Mesh.Vertices);
    }
}
