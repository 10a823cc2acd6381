using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Finds the matches that nobody swapped for, where something on the field changed.</summary>
public sealed class AutoMatchSystem(
    IMatch3Module match3Module,
    BaseMatch3SceneSubmodule match3SceneSubmodule,
    IMatch3SessionInfoModule sessionInfoModule,
    MatchThreeSettings settings,
    IFallingTargetSlotProvider fallingTargetSlotProvider,
    Slots slots,
    Match3Field match3Field) : IDisposable
{
    public void Dispose() => throw new NotImplementedException();
}
