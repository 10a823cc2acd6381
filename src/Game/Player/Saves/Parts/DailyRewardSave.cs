using Orvat.DeveVudodad.DailyReward;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class DailyRewardSave : IDailyRewardSave;
