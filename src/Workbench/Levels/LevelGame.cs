using System.Numerics;
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.WinStreak.Impl;

namespace Workbench.Levels;

/// <summary>One level played move by move, without a window.</summary>
public sealed class LevelGame(HeadlessHost host)
{
    private const float LongestMoveSeconds = 60;

    /// <summary>None while the level is played.</summary>
    public bool? IsWon { get; private set; }

    /// <summary>Whether the level counts as won with its last goal, without the final blast.</summary>
    public bool SkipsFinalBlast { get; init; }

    public IMatch3Module Match3 { get; private set; } = null!;

    public static Container Services => SceneContext.Latest!.Container;

    public static SessionInfo Session => Services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;

    /// <summary>Starts a level of the game and runs frames until the player may move.</summary>
    public void Start(string level, ulong seed)
    {
        Randomness.Seed(seed);
        LevelStarter.FirstLevel = level;
        Load(null);
        WaitForMove();
        PlaceBonusesOfStreak();
    }

    /// <summary>Starts a level that is not in the game; none for the first that is.</summary>
    public void Load(TextAsset? level, ulong? seed = null)
    {
        WorkbenchComponents.Use();
        (LevelStarter.OwnLevel, LevelStarter.Seed) = (level, seed);
        LevelStarter.IsEndless = false;
        IsWon = null;
        host.Load("match3");
        Match3 = Services.Resolve<IMatch3Module>();
        Match3.OnSessionWin += _ => IsWon = true;
        Match3.OnSessionFail += _ => IsWon = false;
    }

    /// <summary>Begins the level anew in the same scene, as "Try again" does, and runs frames until the player may move.</summary>
    public void TryAgain()
    {
        host.StepUntil(() => IsWon is null || Match3.LevelSession.Value is null);
        IsWon = null;
        Match3.RestartLevel(null);
        host.Step(2);
        WaitForMove();
    }

    /// <summary>Swaps two neighbours, or taps a bonus, and runs frames until the field has settled or the level is over.</summary>
    public void Play(Int2 from, Int2 to)
    {
        RandomPlayer.Move(from, to);
        host.Step(2);
        WaitForMove();
    }

    public void WaitForMove()
    {
        try
        {
            host.StepUntil(() => IsOver() || RandomPlayer.HasTurn, LongestMoveSeconds);
        }
        catch (TimeoutException exception)
        {
            throw new TimeoutException($"{exception.Message}: {DescribeField()}", exception);
        }
    }

    /// <summary>In the game the way into a level does it, without which levels are played here.</summary>
    private void PlaceBonusesOfStreak()
    {
        var bonuses = Services.Resolve<WinStreakStartBonuses>().Get();
        if (bonuses.Count == 0)
            return;
        var isPlaced = false;
        Services.Resolve<ExtraBonusesSpawner>().SpawnExtraBonuses(
            [.. bonuses.Select(bonus => new ExtraBonusSpawnData((int)bonus.Match3ChipType, bonus, null, Vector3.Zero, 0, 0))], 0, () => isPlaced = true);
        host.StepUntil(() => isPlaced);
        WaitForMove();
    }

    private bool IsOver()
    {
        if (SkipsFinalBlast && Match3.IsAllTargetsReached)
            IsWon = true;
        return IsWon is not null;
    }

    private static string DescribeField()
    {
        var rule = Session.rule!;
        rule.TryGetIsAnyActivityOnFieldReason(out var reason);
        var rows = Services.Resolve<Slots>().All.GroupBy(slot => slot.Y).OrderByDescending(row => row.Key)
            .Select(row => string.Join(' ', row.OrderBy(slot => slot.X).Select(slot => $"{slot.X}:{slot.Chip?.SceneObject.Name[..1] ?? "-"}{slot.Color.ToString()[..1]}"
                + $"{(slot.Chip is { Falling.CurrentValue: true } ? "~" : "")}")));
        return $"the field is in {rule.Mode.CurrentValue}, busy with '{reason}'\n{string.Join('\n', rows)}";
    }
}
