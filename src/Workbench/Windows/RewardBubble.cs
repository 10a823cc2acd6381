using Engine;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Workbench.Windows;

/// <summary>Tells the bubble beside it what the chest holds.</summary>
public sealed class RewardBubble : Component
{
    protected override void OnStart() => GetComponent<BubbleHint>()!.OverrideBubbleHintData(new DataProvider(new List<TokenAmountById>
    {
        new((int)TokenId.Coin, 100),
        new((int)TokenId.Crystal, 5),
        new((int)TokenId.Life, 1),
    }));
}
