using Workbench.Levels;
using Orvat.Framework.Gui;

namespace Game.Tests.LevelWindows;

/// <summary>Taps and drags anywhere, at any moment, through windows, levels and home.</summary>
public sealed class ImpatientPlayerTests : GameTest
{
    private const int Touches = 800;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AlwaysFindsAWayOn(int seed)
    {
        var random = new Random(seed);
        for (var touch = 0; touch < Touches; touch++)
        {
            var point = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
            if (random.Next(3) == 0)
                Host.Input.Drag(point, point + new Vector2(random.Next(-60, 61), random.Next(-60, 61)));
            else
                Host.Input.Tap(point);
            Host.Step(random.Next(1, 40));
        }
        Host.StepUntil(() => RandomPlayer.HasTurn || Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue is not null || Scenes.Active.Name == "city", 30);
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error"));
    }
}
