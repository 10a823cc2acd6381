/*
 * Collects slot hiders through AddSlotHider and treats the columns they form in two separate
 * updates. One decides the blocking of columns for falling, working with the caller's list of
 * opened slots; the other looks after scattering blockers beneath the columns.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets no more chips into a column of hidden slots than come out below.</summary>
public sealed class SlotHidersSystem(
    IMatch3SessionInfoModule match3SessionInfoModule,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    ChipsScatterer chipsScatterer) : IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void AddSlotHider(SlotHider slotHider) => throw new NotImplementedException();

    public void UpdateSlotHidersColumnBlockingForFalling(List<Slot> openedForFallingSlots) => throw new NotImplementedException();

    public void UpdateScatteringBlockersUnderHidersColumns() => throw new NotImplementedException();
}
