/*
 * Handles falling behind the IFallSystem interface, through which Match3FixedUpdateSequenceSystem
 * receives its fall system. FallChips covers the field as a whole, while StopLanding acts on one
 * chip. Target slots and the slide into view are left to the two injected collaborators.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Lets chips fall, land and bounce.</summary>
public sealed class TouchAndFeelFallSystem(
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    MatchThreeSettings settings,
    Slots slots,
    IAppearingSystem appearingSystem,
    IFallingTargetSlotProvider fallingTargetSlotProvider) : IFallSystem, IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void FallChips() => throw new NotImplementedException();

    public void StopLanding(BaseChip chip) => throw new NotImplementedException();
}
