using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class CompositeWindowTests : WindowTest
{
    private readonly Part _fast = new();
    private readonly Part _slow = new();
    private readonly List<string> _opening = [];

    [Fact]
    public void AWindowWithoutPartsIsThereAtOnce()
    {
        var window = CreateWindow("", []);
        window.Show();
        Assert.Equal((ViewState.Visible, true), Look(window));
        window.Hide();
        Assert.Equal((ViewState.Invisible, false), Look(window));
        Assert.Equal(["started", "finished"], _opening);
    }

    [Fact]
    public void ShowingWaitsForAllPartsAndHidingForTheFirst()
    {
        var window = CreateWindow("", [_fast, _slow]);
        window.Show();
        End(_fast);
        Assert.Equal(ViewState.Showing, window.State.CurrentValue);
        End(_slow);
        Assert.Equal(ViewState.Visible, window.State.CurrentValue);
        window.Hide();
        End(_fast);
        Assert.Equal((ViewState.Invisible, false), Look(window));
    }

    [Fact]
    public void TheLastCallWins()
    {
        var window = CreateWindow("", [_fast]);
        window.Show();
        var showing = _fast.Animation;
        window.Hide();
        showing.SetResult();
        Host.Step();
        Assert.Equal(ViewState.Hiding, window.State.CurrentValue);

        var hiding = _fast.Animation;
        window.Show();
        hiding.SetResult();
        End(_fast);
        Assert.Equal((ViewState.Visible, true), Look(window));
        Assert.Equal(["started", "started", "finished"], _opening);
    }

    [Fact]
    public void AWindowMayWantToBeSeenBeforeItCloses()
    {
        var window = CreateWindow("_dontCloseUntilVisible=\"true\"", [_fast]);
        window.Show();
        window.Hide();
        End(_fast);
        Assert.Equal(ViewState.Visible, window.State.CurrentValue);
    }

    [Fact]
    public void AWindowThatOnlyPassesByEndsHidden()
    {
        var window = CreateWindow("_showHideAnimationJustAfrerShowAnimations=\"true\"", [_fast]);
        window.Show();
        End(_fast);
        Assert.Equal(ViewState.Hiding, window.State.CurrentValue);
        End(_fast);
        Assert.Equal((ViewState.Invisible, false), Look(window));
    }

    [Fact]
    public void AWindowThatIsDestroyedStaysQuiet()
    {
        var window = CreateWindow("", [_fast]);
        window.Show();
        window.SceneObject.DestroyNow();
        End(_fast);
        Assert.Equal(["started"], _opening);
    }

    private CompositeAnimatedWindow CreateWindow(string flags, IAnimatedView[] parts)
    {
        var window = Create("window", $"<Rect><CompositeAnimatedWindow {flags} /></Rect>").RequireComponent<CompositeAnimatedWindow>();
        window.AnimatedViews = parts;
        window.OnOpenProcessStarted += () => _opening.Add("started");
        window.OnOpenProcessFinished += () => _opening.Add("finished");
        window.Init(ViewState.Invisible);
        return window;
    }

    private static (ViewState State, bool IsActive) Look(CompositeAnimatedWindow window) => (window.State.CurrentValue, window.SceneObject.IsActive);

    private void End(Part part)
    {
        part.Animation.SetResult();
        Host.Step(2);
    }

    private sealed class Part : IAnimatedView
    {
        public TaskCompletionSource Animation { get; private set; } = new();

        public ValueTask Show() => Begin();

        public ValueTask Hide() => Begin();

        public void InstantShow()
        {
        }

        public void InstantHide()
        {
        }

        public void DisableView()
        {
        }

        private ValueTask Begin()
        {
            Animation = new TaskCompletionSource();
            return new ValueTask(Animation.Task);
        }
    }
}
