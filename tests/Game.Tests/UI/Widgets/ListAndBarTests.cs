using Engine.UI;
using Game.Tests.Gui;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Game.Tests.Widgets;

/// <summary>What belongs to lists, bars and whole screens.</summary>
public sealed class ListAndBarTests : WindowTest
{
    [Fact]
    public void AListScrollsToAnElementAndShowsItsBarMeanwhile()
    {
        Read<object>("scroll-to", "<FloatReference />");
        Read<object>("scroll-end", "<TweenFloatToValueObject _to=\"scroll-to\" />");
        Read<object>("scroll", "<TweenSequenceData _valueObject=\"scroll-end\"><ScrollViewNormalizedVerticalPos points=\"scroll-to\" time=\"0.3\" /></TweenSequenceData>");
        var list = Create("list", """
            <Rect><Canvas /><Rect name="View" size="200 400"><Image />
              <ScrollView content="#Content" isHorizontal="false" /><TweenAutoScroller _scrollTweenClipData="scroll" />
              <DragHandlerComponent /><ScrollBarVisibilityByDragComponent _scrollBarCanvasGroup="#Bar" />
              <Rect name="Content" anchors="top" pivot="top" size="200 1200"><Rect name="Last" anchors="bottom" pivot="bottom" size="200 100" /></Rect>
              <Rect name="Bar"><CanvasGroup /></Rect>
            </Rect></Rect>
            """).Find("View")!;
        Host.Step();
        var view = list.GetComponent<ScrollView>()!;
        Assert.Equal(1, view.VerticalNormalizedPosition);
        list.GetComponent<TweenAutoScroller>()!.ScrollVerticalToCenter((RectTransform)list.Find("Content/Last")!.Transform);
        Host.Step(40);
        Assert.Equal(0, view.VerticalNormalizedPosition, 0.01f);
    }

    [Fact]
    public void ABarsWayCanBeAwaitedAndItsTextIsChosenByItsOwner()
    {
        var bars = Create("bars", """
            <Rect><Canvas />
              <Rect name="Awaited" size="100 10"><Slider /><AsyncProgressBar _slider="#Awaited" _timeDelayInSeconds="0.2" /></Rect>
              <Rect name="Told"><ProgressBar _timeToUpdate="0.1" /><ProgressDescriptionManager _loadingText="#Text" /></Rect>
              <Rect name="Text"><Text /></Rect>
            </Rect>
            """);
        Host.Run(bars.Find("Awaited")!.GetComponent<AsyncProgressBar>()!.SetTargetProgress(0.5f).AsTask(), 1);
        Assert.Equal(0.5f, bars.Find("Awaited")!.GetComponent<Slider>()!.Value);

        var bar = bars.Find("Told")!.GetComponent<ProgressBar>()!;
        bar.SetDescription("loading_home");
        bar.TargetProgress = 0.5f;
        Host.Step(20);
        Assert.Equal("Opening the gates… 50 %", bars.Find("Text")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void ACoverHidesAScreenThatTurns()
    {
        var cover = Container.Resolve<IGui>().CreateView(Read("cover", """
            <Rect anchors="fill"><CanvasGroup /><TweenView onShowAnimation="tweens/window/show" onHideAnimation="tweens/window/hide" /><ScreenChangeEffect _countHidingFrames="30" /></Rect>
            """), (int)LayersId.CrossScene);
        cover.Show();
        cover.Hide();
        Host.Step(60);
        Screen.Resize(new Vector2(1280, 720));
        Host.Step(5);
        Assert.Equal(ViewState.Showing, cover.State.CurrentValue);
        Host.Step(80);
        Assert.Equal(ViewState.Invisible, cover.State.CurrentValue);
    }
}
