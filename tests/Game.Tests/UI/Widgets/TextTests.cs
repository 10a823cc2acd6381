using Engine.UI;
using Game.Tests.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Widgets;

public sealed class TextTests : WindowTest
{
    [Fact]
    public void ATextIsWrittenInRealTimeAndOnlyOnce()
    {
        var writer = Create("writer", """
            <Rect size="300 100"><Text /><CharTextDisplayer _text="#writer" _charactersPerPass="3" _delayBetweenStart="0.5" _delayBetweenAppearanceCharacters="0.1" /></Rect>
            """).RequireComponent<CharTextDisplayer>();
        var text = writer.GetComponent<Text>()!;
        var ends = 0;
        writer.OnTextShown += () => ends++;
        GameTime.Scale = 0;
        writer.DisplayText("ten <b>letter</b>");
        var passes = new List<int>();
        for (var i = 0; i < 70; i++)
        {
            Host.Step();
            if (passes.LastOrDefault() != text.VisibleCharacters)
                passes.Add(text.VisibleCharacters);
        }
        Assert.Equal([3, 6, 9, 10, int.MaxValue], passes);
        writer.DisplayText("ten <b>letter</b>");
        Host.Step(60);
        Assert.Equal(1, ends);

        writer.DisplayText("another text");
        Host.Step(40);
        Assert.False(writer.IsAllTextShowing);
        writer.ShowAllText();
        Host.Step(60);
        Assert.Equal((true, 2), (writer.IsAllTextShowing, ends));
    }

    [Fact]
    public void ASlowComputerWritesNoSlower()
    {
        var writer = Create("writer", """
            <Rect size="900 100"><Text /><CharTextDisplayer _text="#writer" _delayBetweenAppearanceCharacters="0.05" /></Rect>
            """).RequireComponent<CharTextDisplayer>();
        GameTime.ConstantFrame = 0.2f;
        writer.DisplayText("twenty letters, or so");
        Host.Step(10);
        Assert.True(writer.IsAllTextShowing);
    }

    [Fact]
    public void ACounterGoesDownEverFaster()
    {
        var text = Create("counter", "<Rect><Text /><StepCounter _start=\"10\" _step=\"3\" _accelerationStep=\"1\" _speed=\"0.1\" /></Rect>").GetComponent<Text>()!;
        var shown = new List<string>();
        for (var i = 0; i < 60; i++)
        {
            Host.Step();
            if (shown.LastOrDefault() != text.Value)
                shown.Add(text.Value);
        }
        Assert.Equal(["10", "7", "3"], shown);
    }

    [Theory]
    [InlineData("0 0; 1 0", 0, 0)]
    [InlineData("linear 0 0; 1 10", 0, 100)]
    public void LettersStandOnTheCurve(string curve, float first, float last)
    {
        var text = Create("title", $"<Rect size=\"300 100\"><Text value=\"arch\" /><WarpedUiText _vertexCurve=\"{curve}\" /></Rect>").GetComponent<Text>()!;
        var bent = Middles(text);
        text.GetComponent<Orvat.HollinOfUsko.Gui.Impl.WarpedUiText>()!.Enabled = false;
        var straight = Middles(text);
        Assert.InRange(bent[0].Y - straight[0].Y, first - 1, first + 25);
        Assert.InRange(bent[^1].Y - straight[^1].Y, last - 25, last + 1);
        Assert.Equal(first == last, Vector2.Distance(bent[1], straight[1]) < 0.01f);
    }

    private static Vector2[] Middles(Text text) => [.. text.Mesh.Vertices.Chunk(4)
        .Select(letter => letter.Aggregate(Vector2.Zero, (sum, corner) => sum + new Vector2(corner.Position.X, corner.Position.Y)) / 4)];
}
