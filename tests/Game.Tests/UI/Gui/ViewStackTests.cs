/*
 * Puts a stack of windows through its paces: the order of opening, cancelling, covering and the
 * end of each call. Open hands the stack a ready template, while Ask gives it a reference that
 * loads through SlowAssets until the test finishes it. A call gets its answer once its window is
 * closed, not when it appears, so the tests keep the tasks and look at them later. Opened renders
 * the whole stack as one string. ProudView leaves most changes of state to the test, to hold a
 * window in the middle of a movement.
 */
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Game.Tests.Gui;

public sealed class ViewStackTests : WindowTest
{
    private readonly SlowAssets _assets = new();
    private readonly ViewStack _stack;

    public ViewStackTests() => _stack = new ViewStack(Container.Resolve<IGui>(), _assets);

    /// <summary>The open windows from the bottom up, those in brackets that are not seen.</summary>
    private string Opened
    {
        get
        {
            var names = new List<string>();
            // Goes from the top down by PreviousView, and putting each name in front turns the
            // order round. On an empty stack the cast gives null and the result is an empty
            // string.
            for (var level = _stack.CurrentViewWrapper as StackedViewWrapper; level is not null; level = level.PreviousView)
                names.Insert(0, level.View.State.CurrentValue == ViewState.Visible ? NameOf(level.View) : $"({NameOf(level.View)})");
            return string.Join(' ', names);
        }
    }

    /// <summary>
    /// Y is loaded first but waits for the X asked for before it. Ready needs no loading and still
    /// comes last, behind the second X.
    /// </summary>
    [Fact]
    public void WindowsOpenInTheOrderInWhichTheyWereAskedFor()
    {
        Ask("X");
        Ask("Y");
        Ask("X");
        Open("Ready");
        _assets.Finish("Y", Template("Y"));
        Host.Step(3);
        Assert.Equal("", Opened);

        _assets.Finish("X", Template("X"));
        Host.Step(3);
        Assert.Equal("(X) Y", Opened);

        _assets.Finish("X", Template("X"));
        Host.Step(3);
        Assert.Equal("(X) (Y) (X) Ready", Opened);
    }

    [Fact]
    public void ClearingCancelsWhatStillLoads()
    {
        var cancelled = Ask("X");
        _stack.Clear();
        var wanted = Ask("X");
        // Ends the cancelled load, which is first in the queue for X; its window must not open.
        _assets.Finish("X", Template("X"));
        Host.Step(3);
        Assert.Equal("Opening view X is canceled!", Assert.IsType<OperationCanceledException>(FailureOf(cancelled)).Message);
        Assert.Equal("", Opened);

        _assets.Finish("X", Template("X"));
        Host.Step(3);
        Assert.Equal("X", Opened);
        Assert.False(wanted.IsCompleted);
    }

    [Fact]
    public void ABrokenWindowFailsItsCallerAndNobodyElse()
    {
        // The failure is meant to happen, so the host must not throw it when it is logged.
        Host.ThrowsLoggedExceptions = false;
        var broken = Ask("X");
        Ask("Y");
        _assets.Finish("Y", Template("Y"));
        _assets.Finish("X");
        Host.Step(3);
        Assert.IsType<IOException>(FailureOf(broken));
        Assert.Equal("Y", Opened);
    }

    /// <summary>
    /// An answered window under another one stays in the stack, hidden, and its call stays open.
    /// Once the top closes it is passed over, and the bottom one is seen next.
    /// </summary>
    [Fact]
    public void AWindowThatEndsBelowAnotherIsNotSeenAgain()
    {
        Open("Bottom");
        var middle = Open("Middle");
        var promise = PromiseOfCurrent();
        Open("Top");
        var seen = new List<string>();
        // Subscribing reports the current window at once, hence Top as the first entry.
        _stack.CurrentGuiItem.Subscribe(item => seen.Add(item is null ? "none" : NameOf(item)));

        Assert.True(promise.TrySetResult(7));
        Assert.False(promise.TrySetResult(8));
        Host.Step(3);
        Assert.Equal("(Bottom) (Middle) Top", Opened);
        Assert.False(middle.IsCompleted);

        _stack.CurrentGuiItem.CurrentValue!.Hide();
        Assert.Equal(7, AnswerOf(middle));
        Assert.Equal("Bottom", Opened);
        Assert.Equal(["Top", "Bottom"], seen);
    }

    /// <summary>Over a window in front of everything one from another layer opens, which would let it be seen.</summary>
    [Fact]
    public void AWindowOnADeeperLayerIsNotCovered()
    {
        _stack.ShowModalView(new ViewData(Template("Start"), LayersId.Front));
        var prize = _stack.ShowModalView<int>(new ViewData(Template("Prize"), LayersId.Windows), hidePreviousView: false);
        _stack.ShowModalView(new ViewData(Template("Help"), LayersId.PopUp), hidePreviousView: false);
        Host.Step(3);
        // Start is hidden although hidePreviousView was false, since its layer would lie over the
        // prize. Help does not hide the prize, so both are seen.
        Assert.Equal("(Start) Prize Help", Opened);

        _stack.CurrentGuiItem.CurrentValue!.Hide();
        Host.Step(3);
        _stack.CurrentGuiItem.CurrentValue!.Hide();
        // Nobody set an answer, so the call ends with the default, 0.
        Assert.Equal(0, AnswerOf(prize));
        Assert.Equal("Start", Opened);
    }

    [Fact]
    public void ClosingTheStackEndsAllCallsFromTheTopDown()
    {
        var ended = new List<string>();
        // Running the continuations synchronously records the order in which the calls really end,
        // not the one in which a scheduler gets to them.
        foreach (var name in new[] { "A", "B", "C" })
            Open(name).ContinueWith(_ => ended.Add(name), TaskContinuationOptions.ExecuteSynchronously);
        Assert.True(_stack.TryCloseCurrentView());
        Host.Step();
        Assert.Equal(["C", "B", "A"], ended);
        Assert.Null(_stack.CurrentGuiItem.CurrentValue);
        Assert.False(_stack.TryCloseCurrentView());
        Assert.Empty(Container.Resolve<GuiModule>().GetLayer(0)!);
    }

    /// <summary>
    /// The second view does not join the stack: Opened still names only the window, and hiding that
    /// one ends both calls.
    /// </summary>
    [Fact]
    public void AViewBelongsToTheWindowOnTopAndClosesWithIt()
    {
        var window = _stack.ShowView<int>(new ViewData(Template("Window")));
        var belonging = Template("Belonging");
        belonging.AddComponent<Recipient>();
        var child = _stack.ShowView<int>(new ViewData(belonging, LayersId.PopUp, new DataProvider("hello")));
        Assert.Equal("Window", Opened);
        Assert.True(_stack.CurrentViewWrapper!.IsContained<Recipient>());
        Assert.False(_stack.TryGetWindowFromViewStack<AnimationView>(out _));

        _stack.CurrentGuiItem.CurrentValue!.Hide();
        Assert.Equal([0, 0], [AnswerOf(child), AnswerOf(window)]);
        Assert.Empty(Container.Resolve<GuiModule>().GetLayer((int)LayersId.PopUp)!);
    }

    /// <summary>
    /// ProudView ignores Hide until it is visible, so the wish to close has to be remembered and
    /// carried out when it gets there.
    /// </summary>
    [Fact]
    public void AWindowThatRefusesToHideWhileItOpensIsClosedOnceItIsThere()
    {
        var template = SceneObject.CreateDormant("Proud", isRect: true);
        template.AddComponent<ProudView>();
        var call = _stack.ShowModalView<int>(new ViewData(template));
        _stack.TryCloseCurrentView();
        Host.Step(3);
        Assert.False(call.IsCompleted);

        Assert.True(_stack.CurrentGuiItem.CurrentValue!.Instance!.TryGetComponent<ProudView>(out var view));
        view.Current.Value = ViewState.Visible;
        Assert.Equal(0, AnswerOf(call));
    }

    [Fact]
    public void AWindowOnItsWayOutDoesNotComeBackWhenAnotherOpensMeanwhile()
    {
        var template = SceneObject.CreateDormant("Proud", isRect: true);
        template.AddComponent<ProudView>();
        var call = _stack.ShowModalView<int>(new ViewData(template));
        var window = _stack.CurrentGuiItem.CurrentValue!.Instance!.GetComponent<ProudView>()!;
        window.Current.Value = ViewState.Hiding;
        var question = Open("Question");
        // The old window finishes hiding after the question came. It stays listed below but is not
        // shown again, and its call ends when the question is closed.
        window.Current.Value = ViewState.Invisible;
        Host.Step(3);
        Assert.Equal("(Proud) Question", Opened);

        _stack.CurrentGuiItem.CurrentValue!.Hide();
        Assert.Equal([0, 0], [AnswerOf(question), AnswerOf(call)]);
        Assert.Null(_stack.CurrentGuiItem.CurrentValue);
    }

    [Fact]
    public void OfTwoWindowsThatAreAskedForAtOnceOnlyTheLastIsSeen()
    {
        var template = SceneObject.CreateDormant("Proud", isRect: true);
        template.AddComponent<ProudView>();
        _stack.ShowModalView<int>(new ViewData(template));
        var leaving = _stack.CurrentGuiItem.CurrentValue!.Instance!.GetComponent<ProudView>()!;
        leaving.Current.Value = ViewState.Hiding;
        Open("First");
        Open("Second");
        // Both were asked for while the first window was still hiding. Only Second appears now,
        // and First comes when Second closes.
        leaving.Current.Value = ViewState.Invisible;
        Host.Step(3);
        Assert.Equal("(Proud) (First) Second", Opened);

        _stack.CurrentGuiItem.CurrentValue!.Hide();
        Host.Step(3);
        Assert.Equal("(Proud) First", Opened);
    }

    /// <summary>Whoever waits for the window must not wait for ever.</summary>
    [Theory]
    [InlineData(ViewState.Showing)]
    [InlineData(ViewState.Hiding)]
    public void AMovingWindowThatGoesWithItsSceneEndsItsCall(ViewState state)
    {
        var template = SceneObject.CreateDormant("Proud", isRect: true);
        template.AddComponent<ProudView>();
        var call = _stack.ShowModalView<int>(new ViewData(template));
        var window = _stack.CurrentGuiItem.CurrentValue!.Instance!;
        window.GetComponent<ProudView>()!.Current.Value = state;
        // The window ignores Hide in both states, so even after this Clear the call stays open
        // until the window is destroyed and the stack is cleared.
        if (state == ViewState.Hiding)
            _stack.Clear();
        Host.Step(3);
        Assert.False(call.IsCompleted);

        window.Destroy();
        _stack.Clear();
        Assert.Equal(0, AnswerOf(call));
    }

    private Task<int> Open(string name) => _stack.ShowModalView<int>(new ViewData(Template(name)));

    private Task Ask(string assetId) => _stack.ShowModalView(new ViewData(TemplateReference.Parse(assetId)));

    private IViewResolvePromise<int> PromiseOfCurrent() =>
        _stack.IsCurrentViewOfType<Recipient>(out var recipient) ? recipient.Promise : throw new InvalidOperationException("no window is open");

    private static SceneObject Template(string name)
    {
        var template = SceneObject.CreateDormant(name, isRect: true);
        template.AddComponent<Recipient>();
        return template;
    }

    private static string NameOf(IGuiItem item) => item.Instance!.Name;

    /// <summary>
    /// GetResult throws the exception itself, not wrapped in an AggregateException. It would block
    /// on an unfinished task, so the host is stepped first; a task that succeeded gives null.
    /// </summary>
    private static Exception? FailureOf(Task call) => Record.Exception(call.GetAwaiter().GetResult);

    /// <summary>Hides only when it is fully shown.</summary>
    private sealed class ProudView : Component, IInitializableView
    {
        /// <summary>
        /// Open to the test, which sets Visible and Hiding here; Show and Hide never do.
        /// </summary>
        public ReactiveProperty<ViewState> Current { get; } = new();

        public ReadOnlyReactiveProperty<ViewState> State => Current;

        public void Init(ViewState state) => Current.Value = state;

        public void Show() => Current.Value = ViewState.Showing;

        public void Hide()
        {
            if (Current.Value == ViewState.Visible)
                Current.Value = ViewState.Invisible;
        }
    }
}
