using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

public sealed class FixSaveDrop200(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
