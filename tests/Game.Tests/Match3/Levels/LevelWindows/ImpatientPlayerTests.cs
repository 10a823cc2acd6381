using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Workbench.Levels;

namespace Game.Tests.LevelWindows;

/// <summary>Taps, drags and keys anywhere, at any moment, through windows, levels and home; now and then the game is won, closed, killed or turned.</summary>
public sealed class ImpatientPlayerTests : GameTest
{
    private const int SecondsOfPlay = 300;

    private static readonly Vector2[] Shapes = [new(720, 1280), new(1280, 720), new(1000, 1000)];

    private int _wins;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Environment.GetEnvironmentVariable("CI") == "true" ? 20 : 2)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void AlwaysFindsAWayOnAndKeepsWhatWasWon(int seed)
    {
        var random = new Random(seed);
        CountWins();
        // Who has won nothing has nothing to lose, and goes on for a while.
        var start = Host.Clock.Now;
        while (Host.Clock.Now < start.AddSeconds(_wins > 1 ? SecondsOfPlay : 6 * SecondsOfPlay))
        {
            Touch(random);
            Host.Step(random.Next(1, 40));
            switch (random.Next(100))
            {
                case < 15 when RandomPlayer.HasTurn && !Services.Resolve<IMatch3Module>().IsAllTargetsReached:
                    WinLevel();
                    break;
                case 20:
                    Leave(random.Next(2) == 0 ? KillAndStartGame : CloseAndStartGame);
                    break;
                case 21:
                    Screen.Resize(Shapes[random.Next(Shapes.Length)]);
                    break;
                case 22:
                    ApplicationEvents.SetFocus(false);
                    Host.Step(random.Next(10));
                    ApplicationEvents.SetFocus(true);
                    break;
            }
        }
        Host.StepUntil(() => RandomPlayer.HasTurn || Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue is not null || Scenes.Active.Name is "city" or "settlement" or "lighthouse", 30);
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error"));
        Assert.True(_wins > 1, $"{_wins} wins are too few to lose any");
    }

    private void Touch(Random random)
    {
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
        if (random.Next(3) == 0 && Buttons() is { Count: > 0 } buttons)
            point = PlaceOf(buttons[random.Next(buttons.Count)].SceneObject);
        switch (random.Next(12))
        {
            case < 4:
                Host.Input.Drag(point, point + new Vector2(random.Next(-60, 61), random.Next(-60, 61)));
                break;
            case 4:
                Host.Input.Press(Key.Escape);
                break;
            default:
                Host.Input.Tap(point);
                break;
        }
    }

    private static List<Button> Buttons() => [.. Scenes.Loaded.SelectMany(scene => scene.Roots).SelectMany(root => root.GetComponentsInChildren<Button>())];

    private void Leave(Action restart)
    {
        var ((coins, crystals), wins) = (Purse(), _wins);
        restart();
        _wins = wins;
        CountWins();
        Assert.Equal(1 + _wins, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        var found = Purse();
        // Who is gone right after buying coins has the crystals again.
        Assert.True((found.Coins >= coins || found.Crystals > crystals) && (found.Crystals >= crystals || found.Coins > coins), $"{coins} coins and {crystals} crystals became {found}");
    }

    /// <summary>As soon as the services of the game are there.</summary>
    private void CountWins()
    {
        IMatch3Module? match3 = null;
        Host.StepUntil(() => Services.TryResolve(out match3));
        match3!.OnAllTargetsIsReached += _ => _wins++;
    }

    private static (int Coins, int Crystals) Purse()
    {
        var tokens = Services.Resolve<ITokens>();
        return (tokens.GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue, tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue);
    }
}
