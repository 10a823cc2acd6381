using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

public sealed class FixSaveDrop180(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
