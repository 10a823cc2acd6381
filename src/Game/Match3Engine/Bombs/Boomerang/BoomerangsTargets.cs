/*
 * Tallies boomerangs in flight under three kinds of target: a slot content, a slot, or the integer
 * key of an energy field. Counts are added by target and read back by target, by a condition on
 * contents, or as a plain yes or no.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The boomerangs in flight, by what they fly to.</summary>
public sealed class BoomerangsTargets(BaseMatch3SceneSubmodule match3SceneSubmodule) : IDisposable
{
    public void Dispose() => throw new NotImplementedException();

    public void AddFlyingBoomerangsCountToTarget(BaseSlotContent? content, int n) => throw new NotImplementedException();

    public void AddFlyingBoomerangsCountToSlot(Slot? slot, int n) => throw new NotImplementedException();

    public void AddFlyingBoomerangsCountToEnergyField(int key, int n) => throw new NotImplementedException();

    public int GetFlyingBoomerangsCountToSlot(Slot? slot) => throw new NotImplementedException();

    public int GetFlyingBoomerangsCountToEnergyField(int key) => throw new NotImplementedException();

    /// <summary>
    /// The flag decides whether boomerangs sent to life-coupled content belong to the sum.
    /// </summary>
    public int GetFlyingBoomerangsCountToTarget(BaseSlotContent? content, bool isLifeCoupledContentIncluded) =>
        throw new NotImplementedException();

    public int CountBoomerangsFlyingToContent(Func<BaseSlotContent, bool> condition) => throw new NotImplementedException();

    public bool IsAnyBoomerangInFly() => throw new NotImplementedException();
}
