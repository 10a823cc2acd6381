using Engine.Reactive;
using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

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
    private IDisposable? _updateSubscription;

    public void Initialize() =>
        _updateSubscription = Observable.EveryUpdate(LoopFrameProvider.FixedStep).Subscribe(_ => OnFixedStep());

    public void Dispose() => _updateSubscription?.Dispose();

    private void OnFixedStep()
    {
        if (sessionInfoModule.CurrentSessionInfo is not { isPlaying: true } || !match3Field.IsFieldGenerated)
            return;
        slotHidersSystem.UpdateSlotHidersColumnBlockingForFalling(fallingTargetSlotProvider.GetOpenedForFallingSlots(
            needCheckChip: false, needCheckTemporaryBlockers: true, needIncludeImaginary: false));
        fallSystem.FallChips();
        slotHidersSystem.UpdateScatteringBlockersUnderHidersColumns();
        chipsScatterer.ScatterChips();
    }
}
