using Orvat.HollinOfUsko.TapToSound.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class TapToSoundSave : ITapToSoundSave;
