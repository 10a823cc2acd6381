using Engine.Injection;
using Orvat.Framework.Cheats;
using Orvat.Framework.Cheats.Impl;
using Orvat.Framework.Logger;

namespace Game.Tests.Framework;

public class CheatsTests : HostTest
{
    private readonly Container _container = new(Container.Root);

    public CheatsTests()
    {
        _container.BindLoggerModule();
        _container.BindCheats(Assets.Load<CheatsResourcesProvider>("cheats/resources"));
        _container.BindAll<OtherPage>();
        _container.BindAll<Page>();
        Begin(_container);
    }

    private CheatTreeModel Tree => _container.Resolve<CheatTreeModel>();

    private Page Entries => _container.Resolve<Page>();

    private void Begin(Container container)
    {
        container.InstallManagers();
        container.Resolve<DisposableManager>();
        container.Resolve<InitializableManager>().Initialize();
        Host.Step();
    }

    [Fact]
    public void EntriesStandWhereTheirPathsSayInTheOrderInWhichTheyAreWritten()
    {
        Assert.Equal(["Other", "Farm", "Keys"], Tree.Root.Categories.Keys);
        var farm = Tree.Root.Categories["Farm"];
        Assert.Equal(["Milk", "Feed", "Inherited"], farm.Items.Cast<CheatItem>().Select(item => item.Name));
        Assert.Equal(["Cows", "Hens"], farm.Categories.Keys);
    }

    [Fact]
    public void GroupsThatAreReadOnRequestFollowWhatIsThere()
    {
        var hens = Assert.IsType<CheatsGroupItem>(Assert.Single(Tree.Root.Categories["Farm"].Categories["Hens"].Items));
        Entries.Hens.Add("Third");
        Host.Step();
        Tree.UpdateGroupItem(hens);
        Assert.Equal(["First", "Second", "Third"], hens.Items.Select(item => item.Name));
        Entries.Hens.Clear();
        Host.Step();
        Assert.False(Tree.HasEntries(Tree.Root.Categories["Farm"].Categories["Hens"]));
        Assert.True(Tree.HasEntries(Tree.Root.Categories["Farm"]));
    }

    [Fact]
    public void KeysUseTheEntriesOfTheirGroupWhileThePanelIsClosed()
    {
        Host.Input.Press(Key.W);
        _container.Resolve<ICheats>().IsWindowVisible.Value = true;
        Host.Input.Press(Key.W);
        Assert.Equal(["second"], Entries.Done);
    }

    [Fact]
    public void APageComesAndGoesAndAFaultyOneCostsOnlyItself()
    {
        Host.ThrowsLoggedExceptions = false;
        using (var scene = new Container(_container))
        {
            scene.BindCheatsPart<FaultyPage>().BindCheatsPart<ScenePage>();
            Begin(scene);
            Assert.Equal(["Other", "Farm", "Keys", "Scene"], Tree.Root.Categories.Keys);
        }
        Host.Step();
        Assert.Equal(["Other", "Farm", "Keys"], Tree.Root.Categories.Keys);
        Assert.Contains(Host.LogLines, line => line.Contains("FaultyPage"));
    }

    [Fact]
    public void WhatTestersFindInWindowsComesAndGoesWithTheirSwitch()
    {
        var button = _container.Create(Host.Read<SceneObject>("hen", "<Object><HenButton /></Object>"));
        Assert.True(button.IsActive);
        _container.Resolve<ICheats>().IsCheatsComponentsVisible.Value = false;
        Assert.False(button.IsActive);
    }

    public abstract class FarmPage : BaseCheatsPart
    {
        [Cheat("Inherited", "Farm")]
        private void Inherited()
        {
        }
    }

    public sealed class Page : FarmPage
    {
        public List<string> Hens { get; } = ["First", "Second"];

        public List<string> Done { get; } = [];

        [Cheat]
        public IEnumerable<CheatItem> Entries() => [Button("Farm", "Milk", () => { }), Field<int>("/Farm/", "Feed", _ => { })];

        [CheatsGroup("Farm", UpdateType = DataUpdateType.OnRequest)]
        public IEnumerable<CheatItem> Animals() => [Button("Cows", "Berta", () => { }), .. Hens.Select(hen => Button("Hens", hen, () => { }))];

        [CheatsGroup("Keys", Key.Q, Key.W, Key.E)]
        public IEnumerable<CheatItem> WithKeys() => [Button("", "One", () => Done.Add("first")), Button("", "Two", () => Done.Add("second"))];
    }

    public sealed class OtherPage : BaseCheatsPart
    {
        [Cheat]
        public CheatItem Entry() => Button("Other", "Only", () => { });
    }

    public sealed class ScenePage : BaseCheatsPart
    {
        [Cheat("Entry", "Scene")]
        public void Entry()
        {
        }
    }

    public sealed class HenButton : CheatComponent<Page>;

    public sealed class FaultyPage : BaseCheatsPart
    {
        [Cheat]
        public IEnumerable<CheatItem> Entries() => throw new InvalidOperationException("torn");
    }
}
