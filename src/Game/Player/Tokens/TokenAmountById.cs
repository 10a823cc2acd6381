using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>So many of a token, as a reward or a price.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TokenAmountById : ITokensShopItemData
{
    [Authored, JsonProperty, TokenId] private TokenId _id;
    [Authored, JsonProperty] private int _amount;

    public TokenAmountById()
    {
    }

    public TokenAmountById(int id, int amount)
    {
        _id = (TokenId)id;
        _amount = amount;
    }

    public TokenAmountById(TokenAmountById clone) : this(clone.TokenId, clone._amount)
    {
    }

    public int TokenId => (int)_id;

    public int Amount
    {
        get => _amount;
        set => _amount = value;
    }
}
