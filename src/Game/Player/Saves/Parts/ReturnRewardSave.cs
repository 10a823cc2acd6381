using Orvat.DeveVudodad.ReturnReward;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class ReturnRewardSave : IReturnRewardSave;
