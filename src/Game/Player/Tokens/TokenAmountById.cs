using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Tokens;

/// <summary>So many of a token, as a reward or a price.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TokenAmountById : ITokensShopItemData
{
    [Authored, JsonProperty, TokenId] private int _id;
    [Authored, JsonProperty] private int _amount;

    public TokenAmountById()
    {
    }

    public TokenAmountById(int id, int amount)
    {
        _id = id;
        _amount = amount;
    }

    public TokenAmountById(TokenAmountById clone) : this(clone._id, clone._amount)
    {
    }

    public int TokenId => _id;

    public int Amount
    {
        get => _amount;
        set => _amount = value;
    }
}
