using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

public sealed class FixSaveFirstSessionABTest(ISaveStateProvider saveStateProvider) : FixSaveDropBase(saveStateProvider);
