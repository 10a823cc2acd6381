using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Players who know the game are not reported as being welcomed for the first time.</summary>
public sealed class FixSave360 : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        saveState.GameProgress.WasDlgWelcomeLoggedFirstTime = true;
        return saveState;
    }
}
