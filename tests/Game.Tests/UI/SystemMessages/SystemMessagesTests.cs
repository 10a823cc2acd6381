using Engine.Injection;
using Engine.UI;
using Game.Tests.Gui;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.SystemMessages.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.SystemMessages;

public sealed class SystemMessagesTests : WindowTest
{
    private ISystemMessages Messages => Container.Resolve<ISystemMessages>();

    [Fact]
    public void TheConflictWaitsUntilNoWindowIsOpen()
    {
        Open<string>("windows/question");
        var call = Messages.UserStateConflictWindow(new DataProvider());
        Host.Step(60);
        Window<Workbench.Windows.Question>().Close();
        Host.StepUntil(() => Stack.CurrentGuiItem.CurrentValue?.Instance?.Name == "Message", atMostSeconds: 2);
        Assert.False(call.IsCompleted);
        Stack.CurrentGuiItem.CurrentValue!.Hide();
        Host.Run(call);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWindowMayStaySeenBelowAMessage(bool isHidden)
    {
        Open<string>("windows/question");
        var question = Window<Workbench.Windows.Question>().SceneObject;
        Messages.ShowUnknownError(isHidden).Forget();
        Host.Step(90);
        Assert.Equal(!isHidden, question.IsActive);
    }

    /// <summary>A conversation may wait for an answer there.</summary>
    [Fact]
    public void WhoTapsBesideAMessageLeavesItAndTouchesNothingBehindIt()
    {
        var answer = new SceneObject("Answer", Scenes.Active.Find<GuiLayer>()!.SceneObject, isRect: true);
        ((RectTransform)answer.Transform).SizeDelta = new Vector2(4000, 4000);
        answer.AddComponent<Image>();
        var taps = 0;
        answer.AddComponent<Button>().Clicked += () => taps++;
        Host.Step();
        Host.Input.Tap(new Vector2(30, 30));
        Assert.Equal(1, taps);

        var call = Messages.ShowUnknownError(true);
        Host.Step(90);
        Host.Input.Tap(new Vector2(30, 30));
        Host.Run(call);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void AWindowForAllTroublesSaysWhichItIs()
    {
        var told = new List<string>();
        Container.Resolve<SignalBus>().Subscribe<SystemMessageSignal>(signal => told.Add($"{signal.Type} {signal.Name}"));
        Stack.ShowModalView(Assets.Load<SaveTroubleWindows>("saves/trouble-windows")![SaveTrouble.OlderGame]).Forget();
        Host.Step(60);
        var window = Window<LocalizedWindow>().SceneObject;
        Assert.Equal("A step back", window.Find("Window/Title/Label")!.GetComponent<Text>()!.Value);
        Assert.StartsWith("Your latest save was damaged.", window.Find("Window/Content/Text")!.GetComponent<Text>()!.Value);
        Assert.Equal(["save_older show"], told);
    }

    [Fact]
    public void ADownloadIsMeasuredAndClosesItsWindow()
    {
        DownloadingPartData[] parts = [new() { Size = 1000000, Progress = 1 }, new() { Size = 3000000 }];
        var call = Messages.ShowDownloadingWindow(new DataProvider((object)parts, new SimpleWindowData(true, true)));
        Host.Step(60);
        var window = Window<DownloadingWindow>().SceneObject;
        Assert.Equal(0.25f, window.GetComponentInChildren<IProgressBar>()!.TargetProgress);
        Assert.Equal("1.0 of 4.0 MB", Text("Size"));

        // Two megabytes in two seconds leave one more second.
        for (var i = 0; i < 120; i++)
        {
            parts[1].Progress += 2f / 3 / 120;
            Host.Step();
        }
        Assert.Matches("^0m [12]s$", Text("Time"));
        parts[1].Progress = 1;
        Host.Run(call);

        string Text(string name) => window.Find($"Window/Content/{name}")!.GetComponent<Text>()!.Value;
    }

    [Fact]
    public void PartsOfUnknownSizeAreCounted()
    {
        DownloadingPartData[] parts = [new() { Progress = 1 }, new() { Progress = 0.5f }];
        Messages.ShowDownloadingWindow(new DataProvider((object)parts)).Forget();
        Host.Step(60);
        var window = Window<DownloadingWindow>().SceneObject;
        Assert.Equal(0.75f, window.GetComponentInChildren<IProgressBar>()!.TargetProgress);
        Assert.Equal("2/2", window.Find("Window/Content/Time")!.GetComponent<Text>()!.Value);
    }
}
