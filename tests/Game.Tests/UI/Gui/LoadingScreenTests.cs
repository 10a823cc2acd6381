using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.Framework.Scenes.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Game.Tests.Gui;

public class LoadingScreenTests : WindowTest
{
    [Fact]
    public void TheLoadingScreenCoversTheChangeInThePlayersLanguage()
    {
        Container.Resolve<ILocalizer>().SetNewLocale((int)Language.Ja);
        var scenes = Container.Resolve<IScenes>();
        var screen = Assert.Single(Engine.Scenes.Persistent.Roots.SelectMany(root => root.GetComponentsInChildren<IView>(includeInactive: true)).Cast<Component>());
        var wasCovered = false;
        scenes.OnLoadSceneStart += _ => wasCovered = screen.IsRunning && screen.GetComponent<CanvasGroup>()!.Alpha == 1;

        Host.Run(scenes.LoadScene(Assets.Load<SceneLoadData>("windows/places/to-forest")!));

        Assert.True(wasCovered);
        Assert.Equal("もうすぐです！", screen.SceneObject.Find("Title")!.GetComponent<Text>()!.Value);
        Assert.False(screen.IsRunning);
        Assert.NotNull(Engine.Scenes.Active.Find<Button>());
    }
    [Fact]
    public void WhoWaitsLongIsAskedForPatience()
    {
        var screen = Container.Create(Read("slow", """<Rect><LoadingScreen _label="#Label" _patience="1" /><Rect name="Label" /></Rect>"""));
        var label = screen.Find("Label")!;
        Host.Step(30);
        Assert.False(label.IsActiveSelf);
        Host.Step(60);
        Assert.True(label.IsActiveSelf);
    }
}
