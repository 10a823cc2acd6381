using Engine.UI;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A number of moves that a window lets fly.</summary>
public sealed class ExtraMovesFlyItem : Component
{
    [Authored] private Text _movesCountText = null!;
    [Authored] private string _textFormat = "+{0}";

    public void SetMovesCountText(int movesCount) => _movesCountText.Value = string.Format(_textFormat, movesCount);
}
