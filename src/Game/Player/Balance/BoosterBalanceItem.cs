using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class BoosterBalanceItem : IBoosterBalanceItem;
