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
    MovesFinder movesFinder) : IDisposable
{
    public void Dispose() => throw new NotImplementedException();

    public void AddCountedMechanic(IColoredCounterMechanic mechanic) => throw new NotImplementedException();

    public void RemoveCountedMechanic(IColoredCounterMechanic mechanic) => throw new NotImplementedException();

    public bool IsTargetOfAnyCounter(BaseSlotContent? content) => throw new NotImplementedException();

    public void PlayCollectionEffectToTarget(
        IColoredCounterMechanic mechanic, BaseSlotContent collectedContent, ItemColor itemColor, bool isBonusCombinationContent) =>
        throw new NotImplementedException();

    public void ClearAllEffects() => throw new NotImplementedException();
}
