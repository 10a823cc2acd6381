using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Begins anew, because the game changed too much for the old document.</summary>
public abstract class FixSaveDropBase(ISaveStateProvider saveStateProvider) : IFixSaveState
{
    public SaveState Fix(SaveState saveState) => saveStateProvider.GetDefaultSave();
}
