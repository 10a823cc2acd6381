using Engine.UI;
using Game.Tests.Gui;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Game.Tests.Widgets;

public sealed class ProgressBarTests : WindowTest
{
    private const string Mark =
        "<Rect><MarkProgressBarView _uncheckedObject=\"#Off\" _checkedObject=\"#On\" /><Rect name=\"Off\" /><Rect name=\"On\" /></Rect>";

    private int _fullCount;

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(0.5f, 0.5f, 0)]
    [InlineData(1.5f, 1, 0)]
    public void TheBarRunsToItsTargetAndTellsWhenItIsFull(float target, float fill, int fullCount)
    {
        var bar = CreateBar("ProgressBar");
        bar.TargetProgress = target;
        Host.Step(10);
        Assert.InRange(bar.CurrentProgress.CurrentValue, 0.05f, 0.25f);
        Host.Step(100);
        Assert.Equal((target, fullCount), (bar.CurrentProgress.CurrentValue, _fullCount));
        Assert.Equal(fill, ((ProgressBar)bar).Filler!.FillAmount);

        bar.TargetProgress = target;
        Host.Step(5);
        Assert.Equal(fullCount, _fullCount);
    }

    [Fact]
    public void ABarMadeWhileTheGameStandsStillArrivesLater()
    {
        GameTime.Scale = 0;
        Host.Step();
        var bar = CreateBar("ProgressBar");
        bar.TargetProgress = 1;
        Host.Step(70);
        Assert.Equal(1, _fullCount);
    }

    [Fact]
    public void ANewTargetOnTheWayIsFollowedWithoutAnotherDelay()
    {
        var bar = CreateBar("ProgressBar", "_timeDelay=\"0.5\"");
        bar.TargetProgress = 1;
        Host.Step(20);
        Assert.Equal(0, bar.CurrentProgress.CurrentValue);
        Host.Step(30);
        var reached = bar.CurrentProgress.CurrentValue;
        bar.TargetProgress = 0;
        Host.Step();
        Assert.InRange(bar.CurrentProgress.CurrentValue, 0, reached - 0.01f);
        bar.ResetProgress(1);
        Host.Step(5);
        Assert.Equal((1, 0), (bar.CurrentProgress.CurrentValue, _fullCount));
    }

    [Theory]
    [InlineData("ProgressBarWithMarks")]
    [InlineData("UskoProgressBarWithMarks")]
    public void MarksChangeAsTheBarPassesThemAndStaySo(string type)
    {
        Read("Mark", Mark);
        var bar = CreateBar(type, "_markTemplate=\"Mark\" _marksValues=\"0.25, 0.5\"");
        bar.ResetProgress(0.3f);
        Assert.Equal([true, false], Marks(bar));
        bar.ResetProgress(0.6f);
        bar.ResetProgress(0);
        Assert.Equal([true, true], Marks(bar));

        bar.ResetProgress(0.6f);
        ((IProgressBarWithMarks)bar).MarksValues = [0.5f, 0.6f, 0.7f];
        Host.Step();
        Assert.Equal([true, true, false], Marks(bar));
    }

    [Theory]
    [InlineData("ProgressBarWithMarks")]
    [InlineData("UskoProgressBarWithMarks")]
    public void MarksStayAtTheirShareOfABarThatBecomesLonger(string type)
    {
        Read("Mark", Mark);
        var bar = ((Component)CreateBar(type, "_markTemplate=\"Mark\" _marksValues=\"0.25\"")).SceneObject;
        Host.Step();
        foreach (var width in (ReadOnlySpan<float>)[200, 400])
        {
            var rect = (RectTransform)bar.Transform;
            rect.SizeDelta = rect.SizeDelta with { X = width };
            Host.Step();
            var mark = bar.GetComponentInChildren<MarkProgressBarView>()!;
            Assert.Equal(width * -0.25f, rect.WorldToLocal(mark.Transform.Position).X, 0.01f);
        }
    }

    [Fact]
    public void MarksPlacedByHandComeOneAfterAnother()
    {
        Read("Mark", Mark);
        var bar = CreateBar("UskoProgressBarWithMarks", "_marksValues=\"0.1, 0.2\" _additiveMarksObjects=\"#A, #B\"",
            "<Rect name=\"A\" template=\"Mark\" /><Rect name=\"B\" template=\"Mark\" />");
        bar.ResetProgress(0.5f);
        Assert.Equal([true, false], Marks(bar));
        bar.ResetProgress(0.5f);
        Assert.Equal([true, true], Marks(bar));
    }

    [Fact]
    public void TheGamesBarIgnoresSmallChangesAndTellsOfEachRun()
    {
        var bar = (UskoProgressBar)CreateBar("UskoProgressBar");
        var runs = 0;
        bar.OnAnimationStarted += () => runs++;
        bar.TargetProgress = 0.01f;
        Host.Step(5);
        Assert.Equal((0, 0), (bar.CurrentProgress.CurrentValue, runs));
        bar.TargetProgress = 1;
        Host.Step(5);
        bar.TargetProgress = 0.9f;
        Host.Step(5);
        bar.TargetProgress = 1;
        Host.Step(80);
        Assert.Equal((3, 1), (runs, _fullCount));
    }

    [Fact]
    public void TextsFollowTheBar()
    {
        ((ReactiveProperty<string>)Container.Resolve<ILocalization>().GetLocalizedReactiveProperty("count")).Value = "{0} of 100";
        var bar = Create("bar", """
            <Rect size="200 20">
              <ProgressBar _filler="#Fill" /><ProgressTextManager _loadingText="#Percent" />
              <ProgressLocalizedTextManager _progressText="#Count" _localizationKeyProperty="count" />
              <Rect name="Fill"><Image fillMethod="horizontal" /></Rect>
              <Rect name="Percent"><Text /></Rect>
              <Rect name="Count"><Text /></Rect>
            </Rect>
            """);
        var shown = new List<string>();
        bar.GetComponent<IProgressBar>()!.ResetProgress(0.25f);
        Assert.Equal("25%", Text("Percent"));
        Host.Step(30);
        Assert.StartsWith("20", Text("Count"));

        bar.GetComponent<IProgressBar>()!.ResetProgress(0.5f);
        for (var i = 0; i < 30; i++)
        {
            Host.Step();
            if (shown.LastOrDefault() != Text("Count"))
                shown.Add(Text("Count"));
        }
        Assert.Equal(["25", "30", "35", "40", "45", "50"], shown.Select(text => text[..2]));

        string Text(string name) => bar.Find(name)!.GetComponent<Text>()!.Value;
    }

    private static IEnumerable<bool> Marks(IProgressBar bar) => ((Component)bar).SceneObject.Walk()
        .Where(mark => mark.GetComponent<MarkProgressBarView>() is not null).Select(mark => mark.Find("On")!.IsActiveSelf);

    private IProgressBar CreateBar(string type, string settings = "", string inside = "")
    {
        var isFramework = type.StartsWith("Progress");
        var own = isFramework ? "_filler=\"#Fill\" _timeToUpdate=\"1\"" : "_slider=\"#bar\"";
        var bar = Create("bar", $"""
            <Rect size="200 20"><Slider fill="#Fill" /><{type} {own} {settings} />
              <Rect name="Fill" anchors="fill"><Image fillMethod="horizontal" /></Rect>{inside}
            </Rect>
            """).RequireComponent<IProgressBar>();
        bar.OnFullProgress += () => _fullCount++;
        return bar;
    }
}
