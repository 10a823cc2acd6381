using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

public sealed class FixSaveDrop170(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
