/*
 * Tries views whose extra components close them or switch them off: after a time, by a press
 * beside them, or because another window came on top. Show builds most of these views around a
 * canvas group on the windows layer and returns while they may still be moving. The tests then
 * step the host, tap where needed and read the state of the view.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Game.Tests.Gui;

/// <summary>Views with a will of their own.</summary>
public sealed class SpecialViewTests : WindowTest
{
    private const string Tweens = "onShowAnimation=\"tweens/window/show\" onHideAnimation=\"tweens/window/hide\"";

    [Fact]
    public void ANoticeGoesAfterItsTimeAndItsCompanionWithIt()
    {
        var view = Show($"""<TweenView {Tweens} /><AutoHideOnTimeout _delay="1" />""" +
            """<AdditionalTween _showAnimation="tweens/bubble/show" _hideAnimation="tweens/bubble/hide" _transform="#Tail" /><Rect name="Tail"><CanvasGroup /></Rect>""");
        Host.Step(40);
        Assert.Equal((ViewState.Visible, true), (view.State.CurrentValue, view.Instance!.Find("Tail")!.IsActive));
        // IsActiveSelf is asked here because IsActive would also be false when just the parent is
        // off, which would not show that the tail was switched off itself.
        Host.Step(60);
        Assert.Equal((ViewState.Invisible, false), (view.State.CurrentValue, view.Instance!.Find("Tail")!.IsActiveSelf));
    }

    [Fact]
    public void AHastyViewIsGoneAtOnceWhileItComes()
    {
        var view = Show($"<TweenViewWithInstantHide {Tweens} />");
        Host.Step(3);
        // No step follows, so the hiding must skip its animation.
        view.Hide();
        Assert.Equal(ViewState.Invisible, view.State.CurrentValue);
    }

    [Fact]
    public void APressBesideAPopUpClosesItAndStillCounts()
    {
        var view = Show($"""<TweenView {Tweens} /><PopUpFocus /><Image />""");
        Host.Step(40);
        Host.Input.Tap(new Vector2(10, 10));
        Host.Step(30);
        Assert.Equal(ViewState.Invisible, view.State.CurrentValue);
    }

    [Fact]
    public void ATapOnItsOwnBackdropClosesAWindow()
    {
        var view = Show($"""<TweenView {Tweens} /><Rect name="Backdrop" size="700 700"><Image /><OuterTapField /></Rect><Rect name="Panel" size="100 100"><Image /></Rect>""");
        Host.Step(40);
        // The middle of the screen, where the panel lies over the backdrop and takes the tap.
        Host.Input.Tap(new Vector2(360, 640));
        Host.Step(30);
        Assert.Equal(ViewState.Visible, view.State.CurrentValue);
        // 260 from the middle: outside the panel, which reaches 50, but within the backdrop, which
        // reaches 350.
        Host.Input.Tap(new Vector2(360, 900));
        Host.Step(30);
        Assert.Equal(ViewState.Invisible, view.State.CurrentValue);
    }

    [Fact]
    public void OnlyTheWindowOnTopAnswers()
    {
        Read("below", $"""<Rect><CanvasGroup /><TweenView {Tweens} /><InteractableGuiItem _canvasGroup="#below" /></Rect>""");
        _ = Open<string>("below");
        var group = Stack.CurrentGuiItem.CurrentValue!.Instance!.GetComponent<CanvasGroup>()!;
        Assert.True(group.Interactable);
        _ = Open<string>("windows/question");
        Assert.False(group.Interactable);
    }

    private IGuiItem Show(string content, params object[] data)
    {
        var view = Container.Resolve<IGui>().CreateView(
            Read("view", $"<Rect size=\"200 200\"><CanvasGroup />{content}</Rect>"), (int)LayersId.Windows, dataProvider: new DataProvider(data));
        view.Show();
        return view;
    }
}
