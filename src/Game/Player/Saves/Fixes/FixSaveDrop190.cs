using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

public sealed class FixSaveDrop190(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
