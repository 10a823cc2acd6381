using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl.Systems;

/// <summary>Runs the systems of the field in their order, each fixed step.</summary>
public sealed class Match3FixedUpdateSequenceSystem(
    IMatch3SessionInfoModule sessionInfoModule,
    Match3Field match3Field,
    IFallSystem fallSystem,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    SlotHidersSystem slotHidersSystem,
    ChipsScatterer chipsScatterer) : IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
