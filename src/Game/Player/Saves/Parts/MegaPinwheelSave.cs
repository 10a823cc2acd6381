using Orvat.HollinOfUsko.MegaPinwheel;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class MegaPinwheelSave : IMegaPinwheelSave;
