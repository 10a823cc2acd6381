using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Game.Tests.Match3;

public sealed class MoveHintTests : LevelTest
{
    [Fact]
    public void APlayerWhoWaitsIsShownAMoveUntilHeMoves()
    {
        Start("lawn");
        Host.StepUntil(() => HintedChips().Count > 0, atMostSeconds: 8);
        Assert.True(HintedChips().Count >= 3);
        var move = FindMoves()[0];
        Rule.StartRoutine(Rule.SwapByPlayerRoutine(move.From, move.To));
        Host.Step(2);
        Assert.Empty(HintedChips());
    }

    private List<BaseChip> HintedChips() => [.. Slots.All.Select(slot => slot.Chip).OfType<BaseChip>().Where(chip => chip.IsHinted)];
}
