using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Players who know the map are not reported as opening it for the first time.</summary>
public sealed class FixSave410 : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        saveState.Analytics.IsMapOpenFirstLogged = true;
        return saveState;
    }
}
