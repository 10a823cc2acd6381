using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Cascade;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Game.Tests.LiveOps;

public sealed class IconsTests : GameTest
{
    [Fact]
    public void AnIconStaysAndMakesRoomWhenAnotherComes()
    {
        WaitForHome();
        Services.Resolve<ILiveOpsActionLauncher>().IsActionsForceShowBlocked = true;
        Launch("cascade_apples", hudPriority: 10);
        Host.Step(60);
        var icon = Scenes.Active.Find<CascadeHudElement>()!;
        var place = PlaceOf(icon.SceneObject).Y;

        var offer = Launch("vorq_offer", hudPriority: 20);
        Host.Step(3);
        Assert.InRange(PlaceOf(icon.SceneObject).Y, place - 5, place);
        // It grows out of nothing.
        Assert.InRange(icon.SceneObject.Parent!.Children.Single(other => other != icon.SceneObject).GetComponent<CanvasGroup>()!.Alpha, 0, 0.9f);
        Host.StepUntil(() => PlaceOf(icon.SceneObject).Y < place - 100, 2);

        offer.Finish();
        Host.StepUntil(() => Math.Abs(PlaceOf(icon.SceneObject).Y - place) < 1, 2);
        Assert.Same(icon, Scenes.Active.Find<CascadeHudElement>());
    }

    [Fact]
    public void FourEventsFindRoomInEveryWindow()
    {
        WaitForHome();
        StartAfterLevels(39);
        WaitForHome();
        var launcher = Services.Resolve<LiveOpsActionsLauncher>();
        launcher.IsActionsForceShowBlocked = true;
        foreach (var running in launcher.LaunchedActions.ToList())
            running.Finish();
        foreach (var id in (string[])["uskan_bingo", "juusko", "stars_challenge", "lava_quest"])
            Launch(id, hudPriority: 10);
        foreach (var screen in (Vector2[])[new(1024, 1120), new(720, 1280), new(1920, 1080)])
        {
            Screen.Resize(screen);
            Host.Step(90);
            var hud = (RectTransform)Scenes.Active.Find<Hud>()!.Transform;
            var icons = hud.SceneObject.Find("Right")!.GetComponentsInChildren<LiveOpsActionView>().Select(icon => icon.SceneObject);
            var buttons = hud.SceneObject.Find("LowerRight")!.GetComponentsInChildren<Button>().Select(button => button.SceneObject);
            Rect[] areas = [.. icons.Concat(buttons).Select(element => FigureTools.GetArea(hud, (RectTransform)element.Transform))];
            Assert.Equal(7, areas.Length);
            for (var i = 0; i < areas.Length; i++)
                Assert.DoesNotContain(areas[..i], other => other.Overlaps(areas[i]));
        }
    }

    /// <summary>Its clock stands, and tells the language of the moment all the same.</summary>
    [Fact]
    public void WhatIsNewShowsItsWholeTime()
    {
        WaitForHome();
        Services.Resolve<ILiveOpsActionLauncher>().IsActionsForceShowBlocked = true;
        var action = Launch("cascade_apples", hudPriority: 10);
        Host.Step(5);
        Assert.Equal(0, action.TimerStartDateTicks);
        ShowsWholeTime();
        Services.Resolve<ILocalizer>().SetNewLocale((int)Language.De);
        ShowsWholeTime();

        // Nor does it tick once time is up.
        var icon = Scenes.Active.Find<CascadeHudElement>()!.SceneObject;
        var clock = icon.GetComponentsInChildren<TimerCounter>(true).Single();
        clock.Reset(null);
        clock.SetInFinishState();
        Services.Resolve<ILocalizer>().SetNewLocale((int)Language.En);
        Assert.Contains(icon.GetComponentsInChildren<Text>(true), text => text.Value == "It’s over!");

        void ShowsWholeTime()
        {
            var length = Services.Resolve<ILocalization>().FormatTimeLeft(TimeSpan.FromSeconds(action.GetDurationSeconds()), true);
            Assert.Contains(Scenes.Active.Find<CascadeHudElement>()!.SceneObject.GetComponentsInChildren<Text>(true), text => text.Value == length);
        }
    }

    /// <summary>A hidden place has icons made as well.</summary>
    [Fact]
    public void AnIconThatNeverWokeHearsNothingOnceItIsGone()
    {
        WaitForHome();
        Services.Resolve<ILiveOpsActionLauncher>().IsActionsForceShowBlocked = true;
        var pass = Launch("battle_pass", hudPriority: 10);
        var place = new SceneObject("hidden", isRect: true);
        place.SetActive(false);
        var icon = Services.Resolve<IInstantiator>().Create(Services.Resolve<IAssets>().GetAsset(pass.GetHudView()!)!, place);
        icon.RequireComponent<LiveOpsActionView>().Init(pass);
        icon.DestroyNow();
        pass.OnTimerFinished();
    }

    private static BaseLiveOpsAction Launch(string id, int hudPriority) => Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(new()
    {
        ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == id) with { HudPriority = hudPriority },
    })!;
}
