/*
 * Checks the swap lock that leaves a tutorial a single move. Blocking the field alone forbids
 * nothing; the lock shows once an exception is named, and clearing the exceptions opens the field
 * again.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3Engine;

public sealed class FieldBlockersTests : IDisposable
{
    private readonly ColorBoard _board = new("...|...|...");

    [Fact]
    public void ATutorialAllowsOneSwapOfAll()
    {
        var blockers = new FieldBlockers(_board.Services.Slots);
        var session = new SessionInfo(new LevelDesign { fieldSize = new Int2(3, 3) }, 1, PresetColorChipData.Default, null!, _board.Services.Session);
        blockers.BlockSwapOnField(session);
        Assert.False(blockers.IsSwapBlocked(_board[0, 0], _board[1, 0]));

        // The pair is named in reverse, so the exception holds in both directions. A swap that
        // shares just one of its cells stays blocked.
        blockers.RemoveSwapBlockerException(_board[1, 0], _board[0, 0]);
        Assert.False(blockers.IsSwapBlocked(_board[0, 0], _board[1, 0]));
        Assert.True(blockers.IsSwapBlocked(_board[1, 1], _board[1, 0]));
        Assert.True(blockers.IsSwapBlocked(_board[1, 0], _board[2, 0]));

        blockers.RemoveAllSwapBlockerExceptions();
        Assert.False(blockers.IsSwapBlocked(_board[1, 1], _board[1, 0]));
    }

    public void Dispose() => _board.Dispose();
}
