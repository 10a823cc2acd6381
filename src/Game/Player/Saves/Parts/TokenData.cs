using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class TokenData : ITokensShopItemData;
