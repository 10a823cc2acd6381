using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class VisibilityData : IVisibilityData;
