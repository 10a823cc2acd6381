using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3ExtraMovesReward : IExtraBonusData;
