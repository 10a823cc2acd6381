using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Scenes;

namespace Game.Tests.StoryPoints;

public sealed class ArrivalTests : GameTest
{
    private const int LivesPanel = 0;

    [Fact]
    public void WhoComesForTheFirstTimeSeesTheIslandAndNothingElse()
    {
        WaitForArrival();
        Assert.True(Services.Resolve<ICutScenes>().IsPlaying);
        Host.Step(60);
        Assert.False(Hud.GetHudElement(LivesPanel).Visible);

        WaitForHome();
        Assert.Equal((true, false), (Hud.GetHudElement(LivesPanel).Visible, Services.Resolve<ICutScenes>().IsPlaying));

        KillAndStartGame();
        WaitForArrival();
        Assert.False(Services.Resolve<ICutScenes>().IsPlaying);
    }

    [Fact]
    public void WhoLeavesInTheMiddleOfTheArrivalSeesItOnceMore()
    {
        WaitForArrival();
        Host.Step(60);
        CloseAndStartGame();
        WaitForArrival();
        Assert.True(Services.Resolve<ICutScenes>().IsPlaying);
    }

    [Fact]
    public void AWindowThatWasAskedForInALevelOpensAtHome()
    {
        WaitForHome();
        PlayLevel();
        WaitForLevel();
        IGuiItem? window = null;
        var isClosed = false;
        Services.Resolve<IStoryPointEvents>().AddStoryPointEvent(
            new CreateViewStoryPointEvent(
                new CreateViewMetaData(Assets.Load<SceneObject>("settings/window")!, (int)LayersId.PopUp, OnViewInited: view => (window = (IGuiItem)view).Show()), () => isClosed = true),
            true);
        Host.Step(60);
        Assert.Null(window);

        Services.Resolve<ICitySceneController>().LoadCityScene();
        Host.StepUntil(() => window is { State.CurrentValue: ViewState.Visible });
        Assert.Equal("city/city", Scenes.Active.Path);
        window!.Hide();
        WaitForHome();
        Assert.True(isClosed);
    }

    private static Hud Hud => Services.Resolve<Hud>();

    private void WaitForArrival() => Host.StepUntil(() => Scenes.Active.Path == "city/city" && !Services.Resolve<IScenes>().IsLoading, 20);
}
