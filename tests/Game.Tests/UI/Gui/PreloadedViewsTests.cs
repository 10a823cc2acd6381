using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class PreloadedViewsTests : WindowTest
{
    private readonly IScenes _scenes = Substitute.For<IScenes>();
    private readonly PreloadedViewsLogic _logic;

    public PreloadedViewsTests()
    {
        Host.ThrowsLoggedExceptions = false;
        Read("card", "<Rect />");
        var config = Read<PreloadedViewsConfig>("preloaded", """
            <PreloadedViewsConfig>
              <_preloadedObjectTemplates><Item key="1" value="card" /><Item key="2" value="card" /><Item key="3" value="card" /></_preloadedObjectTemplates>
              <_rules>
                <ViewLoadRule preloadedObjectId="1" isAlwaysLoaded="true" />
                <ViewLoadRule preloadedObjectId="2" preloadTriggerType="currentActive" preloadClamp="Ch02Q04" unloadTriggerType="complete" unloadClamp="Ch02Q04" />
                <ViewLoadRule preloadedObjectId="3" preloadTriggerType="complete" preloadClamp="Ch02Q04" unloadTriggerType="add" unloadClamp="Ch02Q05" />
                <ViewLoadRule isAlwaysLoaded="true" />
              </_rules>
            </PreloadedViewsConfig>
            """);
        var container = new Container(Container);
        container.Bind<IScenes>().ToInstance(_scenes);
        container.BindPreloadedViews(config);
        _logic = container.Resolve<PreloadedViewsLogic>();
    }

    [Fact]
    public void ViewsComeAndGoWithTheirQuestsBehindTheLoadingScreen()
    {
        _logic.InitPreloadedViews([]);
        Assert.Equal([1], Loaded());
        _logic.HandleQuestTrigger(TriggerType.Add, (int)QuestId.Ch02Q04);
        Assert.Equal([1], Loaded());
        LoadScene();
        Assert.Equal([1, 2], Loaded());
        _logic.HandleQuestTrigger(TriggerType.Complete, (int)QuestId.Ch02Q04);
        Assert.Equal([1, 2], Loaded());
        LoadScene();
        Assert.Equal([1, 3], Loaded());
    }

    [Fact]
    public void WhatCannotBeLoadedIsLoggedAndHoldsNothingUp()
    {
        _logic.InitPreloadedViews([(int)QuestId.Ch02Q04]);
        Assert.Equal([1, 2], Loaded());
        _logic.HandleQuestTrigger(TriggerType.Add, (int)QuestId.Ch02Q04);
        _logic.HandleQuestTrigger(TriggerType.Add, (int)QuestId.Ch02Q05);
        _logic.HandleQuestTrigger(TriggerType.Complete, (int)QuestId.Ch02Q04);
        LoadScene();
        Assert.Contains(Host.LogLines, line => line.Contains("Incorrect preloaded view id!"));
        Assert.Contains(Host.LogLines, line => line.Contains("Preloaded view with id '2' already preloaded!"));
        Assert.Equal([1], Loaded());
    }

    private void LoadScene() => _scenes.OnLoadSceneStart += Raise.Event<Action<ISceneData>>(Substitute.For<ISceneData>());

    private int[] Loaded() => [.. new[] { 1, 2, 3 }.Where(id => _logic.LoadView(id) is { Instance: not null })];
}
