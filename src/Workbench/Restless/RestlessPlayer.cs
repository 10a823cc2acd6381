using System.Numerics;
using Engine;
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;
using Workbench.Levels;

namespace Workbench.Restless;

/// <summary>Where a restless player's game begins.</summary>
public enum Beginning
{
    FirstStart,
    Level15,
    Level40,
    StoryEnd,
    NightFair,
}

/// <summary>
/// Presses anything at any moment, through windows, levels and home; wins, gives up, turns the window, goes to sleep, closes the game and pulls the plug.
/// Now and then they calm down, and then must be free soon, with all that was theirs. The same number plays the same game.
/// </summary>
public sealed class RestlessPlayer(HeadlessHost host, int number)
{
    private const int LevelsOfTheStory = 94;

    private static readonly Vector2[] Shapes = [new(720, 1280), new(1280, 720), new(1000, 1000), new(1024, 1120), new(1920, 1080)];

    private static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Enter, Key.Tab, Key.Space, Key.Left, Key.Right];
    private static readonly Language[] Languages = [Language.En, Language.Ru, Language.De, Language.Ja, Language.Ko, Language.Pl];

    /// <summary>In hours: some, a day, a year, and more than a year back.</summary>
    private static readonly int[] Jumps = [3, 10, 24, 365 * 24, -400 * 24];

    private readonly Random _random = new(number);
    private readonly List<string> _diary = [];
    private Purse? _purse;
    private int _logged;

    public Beginning Beginning { get; } = (Beginning)(number % Enum.GetValues<Beginning>().Length);

    /// <summary>What the player did, the latest last.</summary>
    public IReadOnlyList<string> Diary => _diary;

    private CalmPlayer Calm => field ??= new CalmPlayer(host, _random, Note);

    private static Container? Services => SceneContext.Latest?.Container;

    /// <summary>Throws when the game stands still, loses or doubles something, or logs an error.</summary>
    public void Play(int minutes)
    {
        WorkbenchComponents.Use();
        Device.IsDebugBuild = false;
        Begin();
        Calm.ComeToRest();
        Check();
        for (var end = GameTime.Frame + minutes * 60 * 60; GameTime.Frame < end; Check())
        {
            for (var touches = _random.Next(5, 60); touches > 0; touches--)
                Fidget();
            switch (_random.Next(10))
            {
                case < 4:
                    Note("calms down");
                    Calm.ComeToRest();
                    break;
                case < 6:
                    Note("does what is asked");
                    Calm.BeginLevel();
                    break;
                case 6:
                    ComeBack(_random.Next(2) == 0 ? TimeSpan.FromHours(_random.Next(1, 30)) : TimeSpan.FromDays(_random.Next(1, 70)));
                    break;
                case 7:
                    ComeBack(TimeSpan.Zero);
                    break;
            }
        }
        Note("calms down");
        Calm.BeginLevel();
        Check();
    }

    private void Begin()
    {
        var levels = Beginning switch
        {
            Beginning.Level15 => 14,
            Beginning.Level40 => 39,
            Beginning.StoryEnd => LevelsOfTheStory - 2,
            Beginning.NightFair => int.MaxValue,
            _ => 0,
        };
        if (levels > 0)
        {
            FrontDoor.Enter(host);
            host.StepUntil(static () => CalmPlayer.IsFree, 120);
            FastForward.WinLevels(Services!, levels);
            BackDoor.Close(host);
        }
        host.Load("start");
        OpenPurse(null, true);
    }

    private void Fidget()
    {
        host.Step(_random.Next(1, 40));
        switch (_random.Next(100))
        {
            case < 12 when RandomPlayer.HasTurn && !Services!.Resolve<IMatch3Module>().IsAllTargetsReached:
                Note("wins");
                Services!.Resolve<BaseMatch3SceneSubmodule>().InvokeCheatsCompleteScenario().Forget();
                break;
            case < 16 when RandomPlayer.HasTurn && !Services!.Resolve<IMatch3Module>().IsAllTargetsReached:
                Note("has no more moves");
                Services!.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
                break;
            case 17:
                TurnWindow();
                break;
            case 18:
                Note("looks elsewhere");
                ApplicationEvents.SetFocus(false);
                host.Step(_random.Next(10));
                ApplicationEvents.SetFocus(true);
                break;
            case 19 when _random.Next(3) == 0:
                Note("stays until midnight");
                host.Clock.Advance(TimeSpan.FromDays(1) - TimeZoneInfo.ConvertTime(host.Clock.Now, host.Clock.Zone).TimeOfDay);
                break;
            case 20 or 21:
                TapTwo();
                break;
            case 22 or 23:
                HoldOn();
                break;
            case 24 when _random.Next(3) == 0:
                TurnClock();
                break;
            case 25 when _random.Next(3) == 0:
                Note("lets the machine sleep");
                host.Clock.Advance(TimeSpan.FromHours(8));
                break;
            case < 30 when FindOffer() is { } offer:
                SpendTheLast(offer.Button, offer.Price);
                break;
            default:
                Touch();
                break;
        }
    }

    private void Touch()
    {
        var (point, what) = ChoosePlace();
        switch (_random.Next(12))
        {
            case < 2:
                Note($"drags {what}");
                host.Input.Drag(point, point + new Vector2(_random.Next(-60, 61), _random.Next(-60, 61)));
                break;
            case 2:
                Note("Escape");
                host.Input.Press(Key.Escape);
                break;
            case 3:
                Note("Enter");
                host.Input.Press(Key.Enter);
                break;
            case 4:
                Note($"taps twice {what}");
                host.Input.Tap(point);
                host.Input.Tap(point);
                break;
            default:
                Note($"taps {what}");
                host.Input.Tap(point);
                break;
        }
    }

    /// <summary>A button, or anywhere.</summary>
    private (Vector2 Point, string What) ChoosePlace()
    {
        if (_random.Next(2) == 0 && CalmPlayer.FindButtons() is { Count: > 0 } buttons)
        {
            var button = buttons[_random.Next(buttons.Count)].SceneObject;
            return (CalmPlayer.PlaceOf(button), button.Name);
        }
        var point = new Vector2(_random.NextSingle(), _random.NextSingle()) * Screen.Size;
        return (point, $"{(int)point.X}, {(int)point.Y}");
    }

    /// <summary>With two fingers, at once.</summary>
    private void TapTwo()
    {
        var buttons = CalmPlayer.FindButtons();
        if (buttons.Count < 2)
            return;
        var (one, other) = (buttons[_random.Next(buttons.Count)].SceneObject, buttons[_random.Next(buttons.Count)].SceneObject);
        Note($"taps {one.Name} and {other.Name} at once");
        var (here, there) = (CalmPlayer.PlaceOf(one), CalmPlayer.PlaceOf(other));
        host.Input.Touch(new Touch(1, here, TouchPhase.Began), new Touch(2, there, TouchPhase.Began));
        host.Input.Touch(new Touch(1, here, TouchPhase.Ended), new Touch(2, there, TouchPhase.Ended));
    }

    /// <summary>Something else happens while a finger or a mouse button is down, and it goes up somewhere else.</summary>
    private void HoldOn()
    {
        var (point, what) = ChoosePlace();
        Note($"holds {what}");
        host.Input.Down(point);
        host.Step(_random.Next(20));
        for (var things = _random.Next(1, 4); things > 0; things--)
            switch (_random.Next(5))
            {
                case 0:
                    TurnWindow();
                    break;
                case 1:
                    Minimise();
                    break;
                case 2:
                    ChangeLanguage();
                    break;
                default:
                    PressAnyKey();
                    break;
            }
        (point, what) = ChoosePlace();
        Note($"lets go at {what}");
        host.Input.Move(point);
        host.Input.Up();
    }

    private void PressAnyKey()
    {
        var key = Keys[_random.Next(Keys.Length)];
        Note($"{key}");
        host.Input.Press(key);
    }

    private void TurnWindow()
    {
        Screen.Resize(Shapes[_random.Next(Shapes.Length)]);
        Note($"makes the window {Screen.Size}");
    }

    private void Minimise()
    {
        Note("minimises the window");
        ApplicationEvents.SetPaused(true);
        host.Step(_random.Next(100));
        ApplicationEvents.SetPaused(false);
    }

    private void ChangeLanguage()
    {
        if (Services is not { } services || !services.TryResolve<ILocalizer>(out var localizer))
            return;
        var language = Languages[_random.Next(Languages.Length)];
        Note($"reads {language}");
        localizer.SetNewLocale((int)language);
    }

    /// <summary>As people do who want an event or a gift sooner, and turn it back later.</summary>
    private void TurnClock()
    {
        var jump = TimeSpan.FromHours(Jumps[_random.Next(Jumps.Length)]);
        Note($"turns the clock by {jump}");
        host.Clock.Now += jump;
    }

    private static (Button Button, int Price)? FindOffer()
    {
        foreach (var button in CalmPlayer.FindButtons())
            if (button.GetComponent<PayingButton>() is not null && button.SceneObject.Find("Price")?.GetComponent<Text>() is { } text && int.TryParse(text.Value, out var price))
                return (button, price);
        return null;
    }

    /// <summary>Has just enough for it, and waits until the button takes the tap for meant.</summary>
    private void SpendTheLast(Button offer, int price)
    {
        Note($"has {price} and buys {offer.SceneObject.Parent?.Name}");
        var tokens = Services!.Resolve<ITokens>();
        foreach (var token in (int[])[(int)TokenId.Coin, (int)TokenId.Crystal])
            tokens.CarryOut(tokens.CreateTransaction(token, price - tokens.GetTokenById(token)!.Amount.CurrentValue, "luck"));
        host.Step(40);
        if (offer is { IsDestroyed: false, IsInReach: true })
            host.Input.Tap(CalmPlayer.PlaceOf(offer.SceneObject));
    }

    private void ComeBack(TimeSpan later)
    {
        var isClosed = _random.Next(2) == 0;
        Note($"{(isClosed ? "closes the game" : "pulls the plug")} and comes back after {later}");
        var stage = Services?.TryResolve<ILevelsChart>(out var chart) == true ? chart.MainGameStage.CurrentValue : 0;
        _purse?.Close();
        if (isClosed)
            BackDoor.Close(host);
        else
            BackDoor.Kill(host);
        host.Clock.Advance(later);
        host.Load("start");
        OpenPurse(_purse, isClosed);
        if (_random.Next(4) == 0)
        {
            host.Step(_random.Next(600));
            Note("has no patience with the start");
            return;
        }
        _purse!.IsPlayerCalm = later == TimeSpan.Zero;
        Calm.ComeToRest();
        _purse.IsPlayerCalm = false;
        if (Services!.Resolve<ILevelsChart>().MainGameStage.CurrentValue is var found && found < stage)
            throw new InvalidOperationException($"Level {stage} became {found}");
    }

    private void OpenPurse(Purse? before, bool wasClosed)
    {
        host.StepUntil(static () => Services?.TryResolve<ITokens>(out _) == true);
        _purse = new Purse(Services!, before, wasClosed);
    }

    private void Check()
    {
        if (_purse?.FindFault() is { } fault)
            throw new InvalidOperationException(fault);
        CalmPlayer.LookAtBoard();
        for (; _logged < host.LogLines.Count; _logged++)
            if (host.LogLines[_logged] is var line && line.StartsWith("Error", StringComparison.Ordinal))
                throw new InvalidOperationException($"The log says {line}");
    }

    private void Note(string what)
    {
        // Patience takes few words.
        if (_diary.Count == 0 || !_diary[^1].EndsWith($" {what}", StringComparison.Ordinal))
            _diary.Add($"{GameTime.Frame / 60f:0.0} {what}");
    }
}
