using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a coloured content take damage only from chips of its colour.</summary>
public sealed class NearColorMatchDamageReceiver : NearMatchDamageReceiver
{
    private IColored? _colored;

    protected override void OnEnable()
    {
        _colored = SlotContent as IColored;
        base.OnEnable();
    }

    protected override bool CanContentDestroyingDamageSlotContent(BaseSlotContent content) =>
        base.CanContentDestroyingDamageSlotContent(content) && content is IColoredMatchable { Color: var color } && color == _colored?.Color;

    protected override void OnBeforeExplodeSolution(Solution solution)
    {
        if (solution.Contents is [IColored { Color: var color }, ..] && color != _colored?.Color)
            return;
        base.OnBeforeExplodeSolution(solution);
    }
}
