using Engine.Injection;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Gui;

namespace Game.Tests.Match3;

public sealed class LevelRuleTests : LevelTest
{
    /// <summary>Laid in shifted rows, no swap can bring three of these together.</summary>
    private static readonly ItemColor[] Colors = [ItemColor.Red, ItemColor.Blue, ItemColor.Green, ItemColor.Yellow, ItemColor.Purple];

    [Fact]
    public void ASwapWithoutAMatchIsTakenBackForFree()
    {
        Start("lawn");
        PaintStuckField();
        var (first, second) = (Slots[3, 3]!, Slots[4, 3]!);
        var chips = (first.Chip, second.Chip);
        var moves = Session.CurrentMoves.Value;
        Play(first.position, second.position);
        Assert.Equal(chips, (first.Chip, second.Chip));
        Assert.Equal(moves, Session.CurrentMoves.Value);
        Assert.All(Slots.All, slot => Assert.False(slot.IsSwapping));
    }

    [Fact]
    public void AFieldWithoutAMoveIsDealtAnew()
    {
        Start("lawn");
        PaintStuckField();
        var finder = Services.Resolve<MovesFinder>();
        Assert.False(finder.IsExistAnyMove());
        var chips = Slots.All.Select(slot => slot.Chip).ToHashSet();

        Rule.SetMode(PlayingMode.Matching);
        WaitForMove();
        Assert.True(finder.IsExistAnyMove());
        Assert.Equal(chips, Slots.All.Select(slot => slot.Chip).ToHashSet());
        Assert.All(Slots.All, slot => Assert.Equal(Vector3.Zero, slot.Chip!.Transform.LocalPosition));
    }

    /// <summary>The chips beside it may have come there while it was on its way.</summary>
    [Fact]
    public void AMatchWaitsForAChipThatIsBeingSwapped()
    {
        Start("lawn");
        PaintStuckField();
        var match = Enumerable.Range(1, 3).Select(x => (ColorChip)Slots[x, 3]!.Chip!).ToList();
        match.ForEach(chip => chip.Repaint(ItemColor.Red));
        Rule.SetMode(PlayingMode.Matching);
        Play(new Int2(3, 3), new Int2(3, 4));
        Assert.All(match, chip => Assert.DoesNotContain(Slots.All, slot => slot.Chip == chip && slot.Y == 3));
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error"));
    }

    [Fact]
    public void ALevelIsLostOnce()
    {
        Start("lawn");
        var losses = 0;
        Match3.OnSessionFail += _ => losses++;
        while (!Session.OutOfLimit())
            Session.BurnMove();
        Host.StepUntil(() => losses > 0);
        Host.Step(300);
        Assert.Equal(1, losses);
    }

    [Fact]
    public void AFinishedLevelThatMayNotEndPlaysOn()
    {
        Start("lawn");
        Rule.Match3SceneSubmodule.IsLevelCompleteEnabled = false;
        Session.CompleteAllTargets();
        Host.Step(60);
        var move = FindMoves()[0];
        Rule.StartRoutine(Rule.SwapByPlayerRoutine(move.From, move.To));
        Host.Step(600);
        Assert.Null(IsWon);
        Assert.False(Rule.IsAnyActivityOnField());
    }

    [Fact]
    public void TheEndOfAPauseDoesNotLiftATutorialsBlock()
    {
        Start("lawn");
        var slot = Slots[3, 3]!;
        var taps = 0;
        Rule.Match3SceneSubmodule.OnSlotTap += _ => taps++;
        Slots.IsInputForAllSlotsEnabled = true;

        Rule.IsInputForceFullyBlocked = true;
        Pause(true);
        Pause(false);
        Tap();
        Assert.Equal(0, taps);

        Rule.IsInputForceFullyBlocked = false;
        Pause(true);
        Tap();
        Assert.Equal(0, taps);
        Pause(false);
        Tap();
        Assert.Equal(1, taps);

        void Pause(bool isPaused) => Services.Resolve<SignalBus>().Fire(new GamePauseChangedSignal(isPaused));

        void Tap()
        {
            Rule.Control(isStarted: true, isPressed: true, isFinished: false, () => slot.Transform.Position.To2D());
            Rule.Control(isStarted: false, isPressed: false, isFinished: true, () => slot.Transform.Position.To2D());
        }
    }

    private void PaintStuckField()
    {
        foreach (var slot in Slots.All)
            ((ColorChip)slot.Chip!).Repaint(Colors[(slot.X + 2 * slot.Y) % Colors.Length]);
    }
}
