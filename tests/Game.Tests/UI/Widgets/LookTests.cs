using Engine.Animation;
using Engine.UI;
using Game.Tests.Gui;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Widgets;

public sealed class LookTests : WindowTest
{
    [Fact]
    public void TheBandOfLightStandsPackedInTheVertices()
    {
        var shine = Create("shine", "<Rect size=\"100 100\"><Image /><ShinyEffectUI _effectMaterial=\"ui/effects/shine\" /></Rect>").GetComponent<ShinyEffectUI>()!;
        shine.Location = 0.5f;
        var vertices = shine.Graphic.Mesh.Vertices;
        Assert.Equal([0, 63], vertices.Select(vertex => vertex.Extra.X % 64).Distinct().Order());
        Assert.Equal((16580575 - 31, 16775167), (vertices.Min(vertex => vertex.Extra.X), vertices[0].Extra.Y));

        shine.Play(0.5f);
        Host.Step(15);
        Assert.Equal(0.5f, shine.Location, 0.05f);
        shine.SceneObject.SetActive(false);
        shine.Play(0.5f);
        Assert.Null(shine.Graphic.Material);
    }

    [Fact]
    public void HarderLevelsLookHarder()
    {
        var window = Read("window", """
            <Rect><Image />
              <UiDlgSkin>
                <_elementImageSprite><Item image="#window"><data><Item _complexity="Hard" _data="ui/icons/heart" /><Item _complexity="Hard" _data="ui/icons/coin" /></data></Item></_elementImageSprite>
                <_elementActive><Item target="#Skull"><data><Item _complexity="SuperHard" _data="true" /></data></Item></_elementActive>
              </UiDlgSkin>
              <Rect name="Skull" />
            </Rect>
            """).Create();
        var heart = Assets.Load<Sprite>("ui/icons/heart");
        var skin = window.GetComponent<UiDlgSkin>()!;
        skin.SetSkinByComplexity(LevelComplexity.Hard);
        Assert.Equal((heart, false), (window.GetComponent<Image>()!.Sprite, window.Find("Skull")!.IsActiveSelf));
        skin.SetSkinByComplexity(LevelComplexity.SuperHard);
        Assert.Equal((heart, true), (window.GetComponent<Image>()!.Sprite, window.Find("Skull")!.IsActiveSelf));
        window.DestroyNow();
    }

    [Fact]
    public void SparksOfTheInterfaceFlyAndWhatFallsFallsDown()
    {
        var layer = Create("layer", """
            <Rect template="gui/layer">
              <Rect name="Leaning" rotation="90">
                <Particles lifetime="9 9" speed="0 0" gravity="0 -2"><bursts><ParticleBurst count="1" /></bursts></Particles><UIParticleSystem _sprite="ui/icons/star" />
              </Rect>
            </Rect>
            """);
        var sparks = layer.Find("Leaning")!.GetComponent<UIParticleSystem>()!;
        Host.Step(60);
        var corners = sparks.Mesh.Vertices.Select(vertex => layer.Transform.WorldToLocal(sparks.Transform.LocalToWorld(vertex.Position))).ToList();
        Assert.Equal(0, corners.Average(corner => corner.X), 1f);
        Assert.Equal(-100, corners.Average(corner => corner.Y), 10f);
    }

    [Fact]
    public void AButtonOpensItsWindowOnce()
    {
        var button = Create("opener", "<Rect><Button /><ShowViewButton _window=\"windows/question\" _from=\"test\" /></Rect>").GetComponent<Button>()!;
        button.Click();
        Host.Step(60);
        button.Click();
        Host.Step(60);
        Assert.Null(Stack.CurrentViewWrapper!.PreviousViewWrapper);
        Window<Workbench.Windows.Question>().Close();
        Host.Step(60);
        button.Click();
        Host.Step(60);
        Assert.NotNull(Stack.CurrentGuiItem.CurrentValue);
    }
}
