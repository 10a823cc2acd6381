using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3RewardsBalance : IMatch3RewardsBalancePart;
