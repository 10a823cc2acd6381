using Engine.UI;
using Game.Tests.Gui;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Widgets;

public sealed class BubbleTests : WindowTest
{
    private static readonly Vector2 Info = new(360, 640);
    private static readonly Vector2 Other = new(360, 200);

    private readonly SceneObject _screen;
    private int _otherClicks;

    public BubbleTests()
    {
        _screen = new SceneObject("Screen", isRect: true);
        _screen.AddComponent<Canvas>().SortingOrder = 100;
    }

    [Fact]
    public void AButtonOpensABubbleThatGoesWithTheNextTapOrByItself()
    {
        var bubble = CreateHint("");
        Host.Input.Tap(Info);
        Host.StepUntil(() => bubble.State.CurrentValue == ViewState.Visible, atMostSeconds: 1);
        Host.Input.Tap(Other);
        Host.StepUntil(() => bubble.State.CurrentValue == ViewState.Invisible, atMostSeconds: 0.5f);
        Assert.Equal(1, _otherClicks);

        Host.Input.Tap(Info);
        Host.Step(60);
        Assert.Equal(ViewState.Visible, bubble.State.CurrentValue);
        Host.StepUntil(() => bubble.State.CurrentValue == ViewState.Invisible, atMostSeconds: 1);
    }

    [Fact]
    public void ABubbleMayKeepTheTapThatClosesIt()
    {
        var bubble = CreateHint("_isOuterTapAvailable=\"false\"");
        Host.Input.Tap(Info);
        Host.Step(30);
        Host.Input.Tap(Other);
        Host.Step(30);
        Assert.Equal((ViewState.Invisible, 0), (bubble.State.CurrentValue, _otherClicks));
    }

    /// <summary>Below itself: there is no room above.</summary>
    [Fact]
    public void AnEventsChestSaysWhatItHoldsAndWhenItOpens()
    {
        var chest = Container.Create(Assets.Load<SceneObject>("live-ops/step-reward-chest")!, _screen);
        chest.GetComponent<StepRewardChest>()!.Init(new StepRewardsInfo(5, [new((int)TokenId.Coin, 120), new((int)TokenId.Bomb, 1)], IsCollected: false, IsCurrent: false));
        Host.Step();
        Host.Input.Tap(Info);
        Host.Step(40);
        var bubble = chest.GetComponentInChildren<UniversalHint>()!.SceneObject;
        Assert.Equal(["The ones before it come first.", "120", "x1"], bubble.GetComponentsInChildren<Text>().Select(text => text.Value));
        Assert.True(bubble.Find("Body/Panel")!.Transform.Position.Y < chest.Transform.Position.Y);
        Assert.Equal("Above", bubble.Find("Tails")!.Children.Single(tail => tail.IsActive).Name);
    }

    [Fact]
    public void NoBubbleOpensWhileTheGameWantsQuiet()
    {
        var bubble = CreateHint("");
        var hints = Container.Resolve<BubbleHintsModule>();
        hints.AddLocker(this);
        hints.AddLocker(this);
        Host.Input.Tap(Info);
        Host.Step(5);
        Assert.Equal(ViewState.Invisible, bubble.State.CurrentValue);
        hints.RemoveLocker(this);
        Host.Input.Tap(Info);
        Host.Step(5);
        Assert.Equal(ViewState.Showing, bubble.State.CurrentValue);
    }

    [Theory]
    [InlineData(100, 130)]
    [InlineData(52, 132)]
    [InlineData(360, 0)]
    [InlineData(650, -130)]
    public void NearAnEdgeTheBubbleMovesInwards(float x, float moved)
    {
        var bubble = Container.Create(Read("bubble", """
            <Rect><PopupWindowPositioner _targetRect="#Body" /><Rect name="Body" size="360 100" /></Rect>
            """), _screen);
        ((RectTransform)bubble.Transform).AnchoredPosition = new Vector2(x - 360, 0);
        Host.Step(3);
        Assert.Equal(moved, ((RectTransform)bubble.Find("Body")!.Transform).AnchoredPosition.X);
    }

    [Theory]
    [InlineData("This one is next.", 360)]
    [InlineData("The leaderboard is out of reach just now. Your points are safe!", 460)]
    public void ABubbleIsWideEnoughForLargeLetters(string words, float width)
    {
        var bubble = Container.Create(Assets.Load<SceneObject>("hints/bubble")!, _screen);
        var text = bubble.GetComponentInChildren<Text>()!;
        text.Value = words;
        Host.Step();
        Assert.Equal(width, ((RectTransform)bubble.Find("Panel")!.Transform).Rect.Width);
        _ = text.Layout;
        Assert.InRange(text.FittedSize, 25, 28);
    }

    /// <summary>One thing is seen where the bubble hangs; but a bubble must not be empty.</summary>
    [Theory]
    [InlineData("_hintText=\"#Words\"", 1, 0)]
    [InlineData("_hintText=\"#Words\"", 2, 2)]
    [InlineData("", 1, 1)]
    public void ASingleRewardIsListedWhereThereAreNoWords(string settings, int rewards, int listed)
    {
        var bubble = Container.Create(Read("bubble", $$"""
            <Rect>
              <BubbleHintWithTokens _tokenItemTemplate="#Token" _container="#Tokens" {{settings}} />
              <Rect name="Words"><Text /></Rect><Rect name="Tokens" /><Rect name="Token" />
            </Rect>
            """), _screen);
        bubble.GetComponent<BubbleHintWithTokens>()!.Init(new DataProvider(Enumerable.Repeat(new TokenAmountById(0, 20), rewards)), isShowSingleReward: false);
        Assert.Equal(listed, bubble.Find("Tokens")!.Children.Count);
    }

    private Orvat.Framework.Gui.Impl.TweenView CreateHint(string settings)
    {
        var other = Container.Create(Read("other", "<Rect position=\"0 -440\"><Image /><Button /></Rect>"), _screen);
        other.GetComponent<Button>()!.Clicked += () => _otherClicks++;
        var hint = Container.Create(Read("info", $"""
            <Rect><Image /><Button /><BubbleHint _hintButton="#info" _bubleHint="hints/bubble" {settings} /></Rect>
            """), _screen);
        return hint.GetComponentInChildren<BubbleHintComponent>(includeInactive: true)!.BubbleTweenView!;
    }
}
