using Orvat.DeveVudodad.LiveOps;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class ActionLifeTimeData : IActionLifeTimeData;
