using Engine.Injection;
using Game.Tests.Gui;
using NSubstitute;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.Framework;
using Orvat.Framework.Scenes;
using R3;

namespace Game.Tests.StoryPoints;

public sealed class StoryPointEventsTests : WindowTest
{
    private readonly ILiveOpsEventsActivator _liveOps = Substitute.For<ILiveOpsEventsActivator>();
    private readonly StoryPointEventsModule _module;

    public StoryPointEventsTests()
    {
        Show.Told.Clear();
        Container.Bind<ILiveOpsEventsActivator>().ToInstance(_liveOps);
        Container.BindStoryPointEvents(Read<StoryPointEventsResourcesProvider>("order", """
            <StoryPointEventsResourcesProvider><_storyPointEventTypeByStoryPoint>
              <Item key="0" _types="SHOW_VIEW, SEND_GIFTS, SHOW_RATE_US, SHOW_PROMO, DAILY_REWARD" _windows="SHOW_VIEW" _windowsThatWait="SHOW_PROMO, DAILY_REWARD" />
            </_storyPointEventTypeByStoryPoint></StoryPointEventsResourcesProvider>
            """));
        _module = Container.Resolve<StoryPointEventsModule>();
    }

    [Theory]
    [InlineData("DAILY_REWARD SEND_GIFTS:a SHOW_VIEW SEND_GIFTS:b", "SHOW_VIEW SEND_GIFTS:a SEND_GIFTS:b DAILY_REWARD")]
    [InlineData("RETURN_REWARD SHOW_WHATS_NEW SHOW_RATE_US", "SHOW_RATE_US RETURN_REWARD SHOW_WHATS_NEW")]
    public void ThePlaceDecidesOnTheOrder(string added, string shown)
    {
        Add(added);
        Assert.Equal(shown, string.Join(' ', _module.GetEventsQueue(0)));
    }

    [Fact]
    public void APlaceWithoutAnOrderTakesThemAsTheyCame()
    {
        Add("DAILY_REWARD SHOW_VIEW");
        Assert.Equal("DAILY_REWARD SHOW_VIEW", string.Join(' ', _module.GetEventsQueue(7)));
        Assert.Contains(Host.LogLines, line => line.Contains("Failed to sort"));
    }

    [Fact]
    public void OneOfAKindIsEnoughForThoseWhoSaySo()
    {
        Add("SHOW_RATE_US");
        _module.AddStoryPointEvent(new Event("SHOW_RATE_US"), false);
        Assert.Single(_module.StoryPointEventsList);
        _module.GetEventsQueue(0);
        _module.AddStoryPointEvent(new Event("SHOW_RATE_US"), false);
        Assert.Single(_module.StoryPointEventsList);
    }

    [Fact]
    public void EachWaitsForTheOneBeforeIt()
    {
        Add("SHOW_RATE_US SHOW_VIEW SHOW_PROMO");
        var place = Open();
        Assert.Equal((true, "SHOW_VIEW"), (_module.IsStoryPointEventsRunning, Shown));
        // Only who says so gets into the run that goes on.
        Add("SEND_GIFTS:now");
        _module.RunStoryPointEventsForcefully(false);
        Add("DAILY_REWARD:late");
        place.EndAll();
        Host.Step(2);
        place.EndAll();
        Host.Step(2);
        place.EndAll();
        Host.Step(5);
        Assert.Equal("SHOW_VIEW SHOW_RATE_US SHOW_PROMO SEND_GIFTS:now", Shown);
        place.EndAll();
        Host.Step(2);
        Assert.False(_module.IsStoryPointEventsRunning);
        Assert.Empty(_module.StoryPointEventsList);
    }

    [Fact]
    public void WhatGoesWrongKeepsNobodyFromTheirTurn()
    {
        Host.ThrowsLoggedExceptions = false;
        Add("SHOW_VIEW:broken SHOW_WHATS_NEW:unknown SHOW_RATE_US");
        Open();
        Assert.Equal("SHOW_VIEW:broken SHOW_RATE_US", Shown);
        Assert.Contains(Host.LogLines, line => line.Contains("City event executor is null Event!"));
    }

    /// <summary>A place keeps for the way home what it is told that it can't show.</summary>
    [Fact]
    public void WhatComesInTheMiddleAndBelongsElsewhereIsNotForgotten()
    {
        Host.ThrowsLoggedExceptions = false;
        Add("SHOW_VIEW");
        Open();
        Add("SHOW_WHATS_NEW");
        _module.RunStoryPointEventsForcefully(false);
        Assert.Contains(Host.LogLines, line => line.Contains("City event executor is null Event!"));
    }

    [Fact]
    public void AnExecutorMayCancelTheRest()
    {
        Add("SHOW_VIEW SHOW_RATE_US");
        var place = Open();
        place.Cancelled.Value = true;
        place.EndAll();
        Host.Step(5);
        Assert.Equal(("SHOW_VIEW", false), (Shown, _module.IsStoryPointEventsRunning));
    }

    [Fact]
    public void LiveEventsAndOpenWindowsComeFirst()
    {
        _liveOps.IsLiveOpsEventsRunning.Returns(true);
        Add("SHOW_VIEW");
        var place = Open();
        Assert.Equal("", Shown);
        _liveOps.IsLiveOpsEventsRunning.Returns(false);
        Host.Step(2);
        Assert.Equal("SHOW_VIEW", Shown);
        place.EndAll();
        Host.Step(2);

        var window = Open<object>("windows/question");
        Add("SHOW_RATE_US");
        _module.RunStoryPointEventsForcefully(true);
        Host.Step(30);
        Assert.Equal("SHOW_VIEW", Shown);
        Stack.Clear();
        AnswerOf(window);
        Host.Step(2);
        Assert.Equal("SHOW_VIEW SHOW_RATE_US", Shown);
    }

    [Fact]
    public void TheNextPlaceStartsAfresh()
    {
        Add("SHOW_VIEW");
        var place = Open();
        place.SceneObject.DestroyNow();
        Assert.Equal((false, null), (_module.IsStoryPointEventsRunning, _module.CurrentStoryPointEventsController));
        _module.ClearEvents();
        Add("SHOW_PROMO");
        Open();
        Host.Step(5);
        Assert.Equal(("SHOW_VIEW SHOW_PROMO", true), (Shown, _module.IsStoryPointEventsRunning));
    }

    [Fact]
    public void WhatIsTooMuchForOneVisitComesWithTheNext()
    {
        Add("DAILY_REWARD:first SHOW_PROMO SHOW_VIEW DAILY_REWARD:second");
        var place = Open();
        place.EndAll();
        Host.Step(2);
        place.EndAll();
        Host.Step(5);
        Assert.Equal(("SHOW_VIEW SHOW_PROMO", false), (Shown, _module.IsStoryPointEventsRunning));
        place.SceneObject.DestroyNow();
        Open().EndAll();
        Host.Step(5);
        Assert.Equal("SHOW_VIEW SHOW_PROMO DAILY_REWARD:first DAILY_REWARD:second", Shown);
    }

    private static string Shown => string.Join(' ', Show.Told);

    private void Add(string events)
    {
        foreach (var text in events.Split(' '))
            _module.AddStoryPointEvent(new Event(text), true);
    }

    private Show Open()
    {
        const string Name = "place";
        var template = Assets.Contains(Name) ? Assets.Load<SceneObject>(Name)! : Read(Name, """
            <Object>
              <StoryPointEventsTests.Show />
              <StoryPointEventsTests.Place><_storyPointEventExecutorsByTypeDictionary>
                <Item key="SHOW_VIEW" value="#place" /><Item key="SEND_GIFTS" value="#place" /><Item key="SHOW_RATE_US" value="#place" />
                <Item key="SHOW_PROMO" value="#place" /><Item key="DAILY_REWARD" value="#place" />
              </_storyPointEventExecutorsByTypeDictionary></StoryPointEventsTests.Place>
            </Object>
            """);
        var place = Container.Create(template).GetComponent<Show>()!;
        Host.Step(3);
        return place;
    }

    private sealed class Event(string text) : IStoryPointEvent
    {
        public StoryPointEventType StoryPointEventType => Enum.Parse<StoryPointEventType>(text.Split(':')[0]);

        public IDataProvider GetDataProvider() => new DataProvider(text);

        public override string ToString() => text;
    }

    /// <summary>Shows every event until it is told to end.</summary>
    public sealed class Show : Component, IStoryPointEventExecutor
    {
        public static List<string> Told { get; } = [];

        public ReactiveProperty<bool> Cancelled { get; } = new();

        public bool IsCompleted { get; private set; }

        ReadOnlyReactiveProperty<bool> IStoryPointEventExecutor.IsCancelled => Cancelled;

        public void EndAll() => IsCompleted = true;

        public void SetData(IDataProvider? dataProvider)
        {
            IsCompleted = false;
            Told.Add(dataProvider!.GetData<string>()!);
        }

        public void StartEvent()
        {
            if (Told[^1].EndsWith("broken", StringComparison.Ordinal))
                throw new InvalidOperationException("the window is broken");
        }
    }

    public sealed class Place : StoryPointEventsController
    {
        protected override void AddStartStoryPointEvents()
        {
        }

        protected override void OnSceneLoadStartHandler(ISceneData sceneData)
        {
        }

        protected override void OnEmptyExecutorEncountered(IStoryPointEvent storyPointEvent) =>
            Log.Error($"City event executor is null {storyPointEvent.GetType().Name}!");
    }
}
