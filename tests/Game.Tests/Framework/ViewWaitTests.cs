using Engine.UI;
using Orvat.Framework.Gui;
using R3;

namespace Game.Tests.Framework;

public sealed class ViewWaitTests : IDisposable
{
    private readonly TestContent _content = new(("empty.xml", "<Scene/>"));
    private readonly HeadlessHost _host;
    private readonly View _view = new();

    public ViewWaitTests() => _host = new HeadlessHost(SourceFolder.Index(_content.Folder));

    public void Dispose()
    {
        _host.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void AsksAHidingViewAgainWhenItIsHidden()
    {
        _view.Current.Value = ViewState.Hiding;
        var showing = _view.ShowAsync(checkState: true).AsTask();
        foreach (var state in new[] { ViewState.Invisible, ViewState.Showing, ViewState.Visible })
        {
            _host.Step(2);
            Assert.False(showing.IsCompleted);
            _view.Current.Value = state;
        }
        _host.Run(showing);
        Assert.Equal(["show", "show"], _view.Calls);

        Assert.True(_view.ShowAsync(checkState: true).IsCompletedSuccessfully);
        Assert.Equal(2, _view.Calls.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AViewThatIsShownAgainWasNotHidden(bool checkState)
    {
        _view.Current.Value = ViewState.Visible;
        var hiding = _view.HideAsync(checkState).AsTask();
        foreach (var state in new[] { ViewState.Hiding, ViewState.Showing })
        {
            _view.Current.Value = state;
            _host.Step(2);
        }
        Assert.Equal(checkState ? typeof(ViewDisplayingException) : null, hiding.Exception?.InnerException?.GetType());
        Assert.True(hiding.IsCompleted);
    }

    [Fact]
    public void AButtonOfTheDevelopersWindowClosesIt()
    {
        _host.Dispose();
        using var host = new HeadlessHost();
        var chosen = "";
        var window = ModuleSettingWindow.Show("Servers", [new("near", () => chosen = "near"), new("far", () => chosen = "far"), new("none", null)]);
        host.Step(2);
        var panel = window.SceneObject.Find("Panel")!;
        Assert.Equal(new Vector2(550, 650), ((RectTransform)panel.Transform).Rect.Size);

        panel.GetComponentsInChildren<Button>()[1].Click();
        host.Step();
        Assert.Equal(("far", false), (chosen, window.Exists()));
    }

    private sealed class View : IView, IViewStateHolder
    {
        public ReactiveProperty<ViewState> Current { get; } = new();

        public List<string> Calls { get; } = [];

        public ReadOnlyReactiveProperty<ViewState> State => Current;

        public void Show() => Calls.Add("show");

        public void Hide() => Calls.Add("hide");
    }
}
