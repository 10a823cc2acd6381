using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Begins anew for those who tried another start of the game.</summary>
public sealed class FixSaveDrop220(ISaveStateProvider saveStateProvider) : IFixSaveState
{
    public SaveState Fix(SaveState saveState) =>
        saveState.AbTest is { CurrentAbTest: "210_1", CurrentVariant: not "a" } ? saveStateProvider.GetDefaultSave() : saveState;
}
