/*
 * Stands between destroyed contents and the curtains that want them. Curtains are added and
 * removed here, and other code asks here whether a content is wanted, how much is left in total
 * and whether a curtain is about to go. The partners come through the constructor, while a curtain
 * gets this system by injection.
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
    MovesFinder movesFinder) : IDisposable
{
    public void Dispose() => throw new NotImplementedException();

    public void AddCurtain(Curtain curtain) => throw new NotImplementedException();

    public void RemoveCurtain(Curtain curtain) => throw new NotImplementedException();

    /// <summary>
    /// The parameter is nullable, so a caller may pass what a slot holds even if that is nothing.
    /// </summary>
    public bool IsTargetOfAnyCurtain(BaseSlotContent? content) => throw new NotImplementedException();

    public bool IsAnyCurtainMarkedForDestroy() => throw new NotImplementedException();

    public int GetAllCurtainsTargetRest() => throw new NotImplementedException();

    /// <summary>
    /// The caller has already chosen the curtain. The last flag tells chips of a bonus combination
    /// apart, for which Curtain has a second collection effect.
    /// </summary>
    public void PlayCollectionEffectToCurtainTarget(
        Curtain curtain, BaseSlotContent collectedContent, ItemColor itemColor, bool isBonusCombinationContent) =>
        throw new NotImplementedException();

    public void ClearAllEffects() => throw new NotImplementedException();
}
