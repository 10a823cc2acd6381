using Engine.Injection;
using Engine.Tests;
using Engine.UI;
using Orvat.Framework.Build;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves;
using Workbench;

namespace Game.Tests.Main;

/// <summary>What lies between the program's start and the game.</summary>
public sealed class WelcomeTests : HostTest
{
    public WelcomeTests() => WorkbenchComponents.Use();

    private static Container Services => SceneContext.Latest!.Container;

    private static string Agreement => Path.Combine(Services.Resolve<IPersistentDataPathManager>().PersistentDataPath, "PreloaderSave");

    [Fact]
    public void TheTermsAreAcceptedOnceAndOnlyByTheirButton()
    {
        StartUntilTerms();
        Host.Input.Press(Key.Escape);
        Host.Input.Tap(new Vector2(20, 20));
        Host.Step(120);
        Assert.False(File.Exists(Agreement));

        Agree();
        Assert.Equal([0x08, 0x01], File.ReadAllBytes(Agreement));

        Host.Load("start");
        Host.StepUntil(() => FrontDoor.FindPlayButton() is not null || FrontDoor.FindTerms() is not null);
        Assert.Null(FrontDoor.FindTerms());
    }

    /// <summary>Asking again next time is better than never letting anybody in.</summary>
    [Fact]
    public void WhereTheAgreementCannotBeKeptTheGameGoesOn()
    {
        StartUntilTerms();
        Directory.CreateDirectory(Agreement);
        Agree();
        Assert.Single(Host.LogLines, line => line.StartsWith("Error: The agreement can't be kept", StringComparison.Ordinal));
    }

    [Fact]
    public void AnImpatientPlayerComesHomeOnce()
    {
        StartUntilTerms();
        Agree();
        // There is nothing to close here, and no city yet that one could want to leave.
        Host.Input.Press(Key.Escape);
        Host.Step(60);
        // Whoever needs one of the waiting services at the start makes every player wait for all of them.
        Assert.Null(Services.Resolve<SecondWave>().NeededEarly);
        var loaded = 0;
        Services.Resolve<IScenes>().OnLoadSceneStart += _ => loaded++;
        for (var i = 0; i < 3; i++)
        {
            FrontDoor.FindPlayButton()?.GetComponent<Button>()!.Click();
            Host.Step();
        }
        Host.StepUntil(() => Scenes.Find("start") is null);
        Host.Step(60);
        Assert.Equal(1, loaded);
    }

    /// <summary>What the save says of versions before and after a start; "now" stands for the running one.</summary>
    [Theory]
    [InlineData("", "", "", false)]
    [InlineData("now", "", "now", false)]
    [InlineData("now", "0.8.0", "0.8.0", false)]
    [InlineData("0.9.0", "0.8.0", "0.9.0", true)]
    public void AnUpdateIsNews(string current, string previous, string newPrevious, bool isNews)
    {
        StartUntilTerms();
        var save = Services.Resolve<ISaveStateProvider>().GetSave();
        (save.CurrentGameVersion, save.PreviousGameVersion) = (Version(current), Version(previous));
        Agree();
        Assert.Equal((Version("now"), Version(newPrevious), isNews), (save.CurrentGameVersion, save.PreviousGameVersion, save.NeedShowWhatsNewDialog));

        static string Version(string text) => text == "now" ? Device.ApplicationVersion : text;
    }

    /// <summary>Only the server's present answer can end it: a kept one may have been a mistake.</summary>
    [Theory]
    [InlineData("999.0.0", true, true)]
    [InlineData("0.1", true, false)]
    [InlineData("newest", true, false)]
    [InlineData("999.0.0", false, false)]
    public void AVersionThatIsTooOldSaysSoAndEnds(string supported, bool isAnswerPresent, bool ends)
    {
        Host.ThrowsLoggedExceptions = false;
        var overrides = new RemoteConfigOverrides { Common = new RemoteConfig { SupportedVersion = supported } };
        KeptRemoteConfig.Write(overrides);
        using var server = new WebServer((_, response) => isAnswerPresent ? WebServer.Write(response, $"{overrides}") : Task.CompletedTask);
        File.WriteAllText(RemoteConfigDownload.UrlOverridePath, server.Url);
        RemoteConfigDownload.Begin();
        SpinWait.SpinUntil(() => RemoteConfigDownload.IsDone || !isAnswerPresent, TimeSpan.FromSeconds(10));
        FrontDoor.Enter(Host);
        Host.StepUntil(() => Scenes.Find("city") is not null || IsToldToUpdate());
        Assert.Equal(ends, Scenes.Find("city") is null);
        if (!ends)
            return;
        Host.Input.Press(Key.Escape);
        Host.StepUntil(() => ApplicationEvents.IsQuitRequested);
        Assert.Null(FrontDoor.FindPlayButton());
    }

    [Fact]
    public void TheWayToANewVersionLeadsThroughTheStore()
    {
        const string page = "https://store.example/hollin";
        var opened = "";
        Device.AddressOpener = address => (opened = address.AbsoluteUri).Length > 0;
        Assets.Load<BuildDescription>(BuildDescription.PATH)!.StorePage = page;
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { SupportedVersion = "999.0.0" };
        FrontDoor.Enter(Host);
        Host.StepUntil(IsToldToUpdate);
        var window = Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue!.Instance!;
        window.GetComponentsInChildren<Button>().Single(button => button.SceneObject.Name == "Ok").Click();
        Assert.Equal((page, true), (opened, ApplicationEvents.IsQuitRequested));
    }

    private static bool IsToldToUpdate() =>
        SceneContext.Latest?.Container.TryResolve<IViewStack>(out var stack) == true
            && stack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } window
            && window.Instance!.GetComponentsInChildren<Text>().Any(text => text.Value == "A new version");

    private void StartUntilTerms()
    {
        Host.Load("start");
        Host.StepUntil(() => FrontDoor.FindTerms() is not null);
    }

    private void Agree()
    {
        FrontDoor.FindTerms()!.SceneObject.GetComponentInChildren<Button>()!.Click();
        Host.StepUntil(() => FrontDoor.FindPlayButton() is not null);
    }
}
