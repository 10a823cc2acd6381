using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Leads destroyed colour chips to the mechanics of the field that collect their colour.</summary>
public sealed class ColoredTargetCountersSystem(
    IMatch3Module match3Module,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    Content content,
    Match3Field match3Field,
    FallingPathGetter fallingPathGetter,
    Slots slots,
    MovesFinder movesFinder)
    : ColorChipCollectors<IColoredCounterMechanic>(
        match3Module, match3SceneSubmodule, content, match3Field, new BonusCombinationContents(fallingPathGetter, slots, movesFinder))
{
    public void AddCountedMechanic(IColoredCounterMechanic mechanic) => Add(mechanic);

    public void RemoveCountedMechanic(IColoredCounterMechanic mechanic) => Remove(mechanic);

    public bool IsTargetOfAnyCounter(BaseSlotContent? content) => IsTarget(content);

    public void PlayCollectionEffectToTarget(
        IColoredCounterMechanic mechanic, BaseSlotContent? collectedContent, ItemColor itemColor, bool isBonusCombinationContent) =>
        Collect(mechanic, collectedContent, itemColor, isBonusCombinationContent);
}
