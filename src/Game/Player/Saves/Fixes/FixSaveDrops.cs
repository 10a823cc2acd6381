using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Begins anew, because the game changed too much for the old document.</summary>
public abstract class FixSaveDropBase(ISaveStateProvider saveStateProvider) : IFixSaveState
{
    public SaveState Fix(SaveState saveState) => saveStateProvider.GetDefaultSave();
}

public sealed class FixSaveDrop170(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);

public sealed class FixSaveDrop180(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);

public sealed class FixSaveDrop190(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);

public sealed class FixSaveDrop200(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);

/// <summary>Begins anew for those who tried another start of the game.</summary>
public sealed class FixSaveDrop220(ISaveStateProvider saveStateProvider) : IFixSaveState
{
    public SaveState Fix(SaveState saveState) =>
        saveState.AbTest is { CurrentAbTest: "210_1", CurrentVariant: not "a" } ? saveStateProvider.GetDefaultSave() : saveState;
}

public sealed class FixSaveFirstSessionABTest(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
