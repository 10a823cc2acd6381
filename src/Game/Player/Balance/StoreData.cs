using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class StoreData : IStoreData;
