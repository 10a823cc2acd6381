/*
 * Offers the shared chip collecting of ColorChipCollectors in terms of curtains: adding, removing,
 * the target check and collecting go straight to the base. Only the questions about all curtains
 * and the arrival are worked out here. GetArrival supplies the action that tells a curtain that a
 * collected chip has reached it, and from which side.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Leads destroyed colour chips to the curtains of their colour, one after the other.</summary>
public sealed class CurtainsSystem(
    IMatch3Module match3Module,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    Content content,
    Match3Field match3Field,
    FallingPathGetter fallingPathGetter,
    Slots slots,
    MovesFinder movesFinder)
    : ColorChipCollectors<Curtain>(
        match3Module, match3SceneSubmodule, content, match3Field, new BonusCombinationContents(fallingPathGetter, slots, movesFinder))
{
    public void AddCurtain(Curtain curtain) => Add(curtain);

    public void RemoveCurtain(Curtain curtain) => Remove(curtain);

    public bool IsTargetOfAnyCurtain(BaseSlotContent? content) => IsTarget(content);

    /// <summary>
    /// A curtain counts from the moment it is marked and also while it is being destroyed.
    /// </summary>
    public bool IsAnyCurtainMarkedForDestroy()
    {
        foreach (var curtain in Collectors)
            if (curtain.IsMarkedForDestroy || curtain.IsDestroying)
                return true;
        return false;
    }

    /// <summary>
    /// Without curtains the sum is 0 as well.
    /// </summary>
    public int GetAllCurtainsTargetRest() => Collectors.Sum(curtain => curtain.TargetCollectRemainedCount);

    public void PlayCollectionEffectToCurtainTarget(
        Curtain curtain, BaseSlotContent collectedContent, ItemColor itemColor, bool isBonusCombinationContent) =>
        Collect(curtain, collectedContent, itemColor, isBonusCombinationContent);

    protected override Action GetArrival(Curtain curtain, BaseSlotContent collectedContent)
    {
        // The side is read now and captured, because the chip may have moved by the time the
        // action runs.
        var isFliedFromLeftSide = collectedContent.Transform.Position.X < curtain.CounterTransform.Position.X;
        return () => curtain.HandleReachedCollectionEffect(isFliedFromLeftSide);
    }
}
