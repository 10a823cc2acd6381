using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Build;
using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Performance.Impl;
using Orvat.Framework.Tracker;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saves.Impl;
using Workbench;

namespace Game.Tests.Main;

public sealed class TestersPanelTests : GameTest
{
    public TestersPanelTests() => Device.IsDebugBuild = true;

    private static CheatTreeModel Tree => Services.Resolve<CheatTreeModel>();

    [Fact]
    public void PlayersFindNoPanel()
    {
        Device.IsDebugBuild = false;
        WaitForHome();
        Assert.Null(Find<CheatPanelButton>());
    }

    [Fact]
    public void FramesAreCountedFromTheTitleOn()
    {
        Host.StepUntil(() => Find<CheatPanelButton>() is not null);
        Services.Resolve<PerformanceModule>().EnableFpsCounter();
        Host.Step(60);
        Assert.EndsWith(" ms", Scenes.Persistent.Find<FpsCounter>()!.SceneObject.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void TheStartSaysHowLongItTook()
    {
        CloseAndStartGame();
        WaitForHome();
        Assert.Contains(Services.Resolve<EventJournal>().Entries, entry => entry.Name == "tech_loadTime_first");
    }

    [Fact]
    public void ATesterWalksToAPageAndTypesANumber()
    {
        WaitForHome();
        Open();
        Choose("TimeScale");
        var field = Find<TextField>().GetComponent<TextField>()!;
        (field.Value, var enter) = ("2,5", field.SceneObject.Parent!.GetComponentsInChildren<Button>().First());
        enter.Click();
        Assert.Equal(2.5f, GameTime.Scale);
        field.Value = "-1";
        enter.Click();
        Assert.Equal(2.5f, GameTime.Scale);

        Find<CheatsPanel>().GetComponentsInChildren<Button>().First(button => button.SceneObject.Name == "Close").Click();
        Host.Step(2);
        Open();
        Assert.Equal("TimeScale", Tree.Current.Name);
    }

    [Fact]
    public void EveryPageCanBeReadAndThoseOfALevelComeWithIt()
    {
        WaitForHome();
        Assert.DoesNotContain("TrackerM3", Tree.Root.Categories.Keys);
        PlayLevel();
        WaitForLevel();
        Assert.Contains("TrackerM3", Tree.Root.Categories.Keys);
        Open();
        ShowAll(Tree.Root);

        void ShowAll(CheatNode node)
        {
            foreach (var name in node.Categories.Keys)
            {
                Tree.GoToChildNode(name);
                Host.Step(2);
                Assert.DoesNotContain(Names(), text => text.Value.Length == 0 || text.Layout.HasTornWord || text.Layout.Size.X > text.Rect.Size.X + 1);
                ShowAll(Tree.Current);
                Tree.GoToNodeParent();
            }
        }

        // All but what somebody has typed.
        static IEnumerable<Text> Names() => Find<CheatsPanel>().GetComponentsInChildren<Text>().Where(text => text.SceneObject is not { Name: "Label", Parent.Name: "View" });
    }

    [Fact]
    public void AnyPieceGoesOnAnyCellAndALevelEndsWhenATesterWants()
    {
        PlayLevel();
        WaitForLevel();
        var scene = Services.Resolve<BaseMatch3SceneSubmodule>();
        var slot = Services.Resolve<Slots>().All.First(slot => slot is { Chip: ColorChip, Block: null });
        Host.Input.Press(Key.Digit1);
        scene.InvokeSlotTap(slot);
        Assert.IsAssignableFrom<IBomb>(slot.Chip);

        Open();
        foreach (var name in new[] { "Match3", "WinLevel" })
            Choose(name);
        WaitFor<UskoWellDoneDialog>();
    }

    [Fact]
    public void TheNextLevelBeginsWithTheBonusesThatATesterChose()
    {
        WaitForHome();
        foreach (var bonus in Services.Resolve<Match3ModuleCheatsPart>().StartBombs().SkipLast(1))
            ((Action)bonus.Action)();
        PlayLevel();
        WaitForLevel();
        Assert.True(Services.Resolve<Slots>().All.Count(slot => slot.Chip is IBomb) >= 3);
    }

    [Fact]
    public void ARecordedLevelMayBeLeftAndAnotherRecorded()
    {
        for (var level = 0; level < 2; level++)
        {
            PlayLevel();
            WaitForLevel();
            Services.Resolve<M3TrackerCheatsPart>().CreateTrack(TrackType.M3Logic, $"track{level}");
            Assert.Equal($"track{level}", TestHelper.TrackName);
            Host.Step(60);
            Services.Resolve<LevelSelectorsModule>().LoadSelectorScene();
            WaitForHome();
            Assert.Null(TestHelper.TrackName);
        }
    }

    [Fact]
    public void TokensComeAsATesterWants()
    {
        WaitForHome();
        var coins = Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount;
        Open();
        foreach (var name in new[] { "GameResources", "Tokens", "Coin", "Reset to 0", "100" })
            Choose(name);
        Assert.Equal(100, coins.CurrentValue);
    }

    [Fact]
    public void ASampleBringsBackWhatThePlayerHad()
    {
        WaitForHome();
        var kept = Path.Combine(Folders.PersistentData, "kept");
        File.WriteAllText(kept, "before");
        Services.Resolve<PersistentDataManager>().CreateSample("one");
        Assert.Contains("\"gameProgress\"", File.ReadAllText(Path.Combine(Folders.PersistentData, "..", "SamplesTexts", "one.json")));
        File.WriteAllText(kept, "after");
        Open();
        foreach (var name in new[] { "Tech", "User", "Persistent Data", "Saves", "one", "Replace from one" })
            Choose(name);
        Host.StepUntil(() => File.ReadAllText(kept) == "before" && SceneContext.Latest is not null);
        FrontDoor.GoInSoon();
        WaitForHome();
        Open();
        foreach (var name in new[] { "Tech", "User", "Persistent Data", "Saves", "one", "Delete one" })
            Choose(name);
        Assert.False(Tree.HasEntries(Tree.Root.Categories["Tech"].Categories["User"].Categories["Persistent Data"].Categories["Saves"]));
    }

    [Fact]
    public void AVariantThatATesterChoosesHoldsAndIsShown()
    {
        WaitForHome();
        var usual = Services.Resolve<IFeatureToggle>().GetLiveOpsBalance();
        Open();
        foreach (var name in new[] { "Feature Toggle", "Live Ops Balance", "Override Live Ops Balance | test" })
            Choose(name);
        Assert.Equal("test", Services.Resolve<IFeatureToggle>().GetLiveOpsBalance());
        Assert.Equal(2, Find<CheatsPanel>().GetComponentsInChildren<Text>().Count(text => text.Value == "Override Live Ops Balance | test"));
        Choose("Reset Override Live Ops Balance");
        Assert.Equal(usual, Services.Resolve<IFeatureToggle>().GetLiveOpsBalance());
    }

    /// <summary>The choice holds from the next start, so the game ends.</summary>
    [Fact]
    public void TheNextStartAsksTheServerThatATesterChose()
    {
        WaitForHome();
        Assert.Equal(["Default (no server: built-in configuration)"], Servers().Select(server => server.Name));

        var build = Assets.Load<BuildDescription>(BuildDescription.PATH)!;
        (build.RemoteEnvironment, build.RemoteConfigUrl) = (RemoteEnvironment.development, "http://localhost:1/{environment}/changes.json");
        const string stage = "http://localhost:1/stage/changes.json";
        Assert.Equal(["http://localhost:1/dev/changes.json", stage, "Default"], Servers().Select(server => server.Name));
        Use(stage);
        Assert.True(ApplicationEvents.IsQuitRequested);
        RemoteConfigDownload.Begin();
        Assert.Equal([false, true, false], Servers().Select(server => server.IsOn!()));

        // What one server changed is none of another's.
        KeptRemoteConfig.Write(new RemoteConfigOverrides());
        Use("Default");
        Assert.Null(KeptRemoteConfig.Read());
        RemoteConfigDownload.Begin();
        Assert.Equal([true, false, true], Servers().Select(server => server.IsOn!()));

        static List<CheatItem> Servers() => [.. Services.Resolve<RemoteConfigCheatsPart>().LoadBundles()];
        static void Use(string name) => ((Action)Servers().Single(server => server.Name == name).Action)();
    }

    private void Open()
    {
        Host.StepUntil(() => Find<CheatPanelButton>() is not null);
        Find<CheatPanelButton>().GetComponent<Button>()!.Click();
        Host.Step(2);
    }

    /// <summary>Long names have places where they may break.</summary>
    private void Choose(string name)
    {
        Find<CheatsPanel>().GetComponentsInChildren<DefaultCheatItemView>()
            .First(view => view.SceneObject.GetComponentInChildren<Text>()!.Value.Replace("\u200B", "") == name).GetComponent<Button>()!.Click();
        Host.Step(2);
    }

    private static SceneObject Find<T>() where T : Component =>
        Scenes.Loaded.Select(scene => scene.Find<T>()).FirstOrDefault(found => found is not null)?.SceneObject!;
}
