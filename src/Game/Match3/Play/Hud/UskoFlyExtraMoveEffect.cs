using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>New moves on their way to the counter.</summary>
public sealed class UskoFlyExtraMoveEffect : NodeEffect
{
    [Authored] private Text _countMoveText = null!;

    public void SetCountMove(int countMove) => _countMoveText.Value = $"+{countMove}";
}
