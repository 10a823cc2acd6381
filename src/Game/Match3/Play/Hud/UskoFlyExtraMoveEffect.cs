using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>New moves on their way to the counter.</summary>
public sealed class UskoFlyExtraMoveEffect : NodeEffect
{
    [Authored] private Text _countMoveText = null!;

    public void SetCountMove(int countMove) => _countMoveText.Value = $"+{countMove}";
}

/// <summary>A number of moves that a window lets fly.</summary>
public sealed class ExtraMovesFlyItem : Component
{
    [Authored] private Text _movesCountText = null!;
    [Authored] private string _textFormat = "+{0}";

    public void SetMovesCountText(int movesCount) => _movesCountText.Value = string.Format(_textFormat, movesCount);
}
