/*
 * Keeps the contents, price, discount and store ids of one offer as private fields filled from
 * JSON, and answers the shop's questions from them. The token list is the part that changes:
 * SetTokenAmount edits its entries in place, so the copying constructors clone each entry, and
 * GetStoreData hands out such a copy. The getters for tokens, by contrast, return the bundle's own
 * entries.
 */
using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Tokens that an offer of the calendar sells together, and the product ids under which stores know them.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class OfferBundle : IOfferBundle, IStoreData
{
    /// <summary>
    /// The class is serialized by opt-in, so a field without JsonProperty would be left out of the
    /// JSON.
    /// </summary>
    [JsonProperty] private string _bundleName = "";
    [JsonProperty] private List<TokenAmountById> _tokensAmounts = [];
    [JsonProperty] private int _discount;
    [JsonProperty] private float _defaultPrice;
    [JsonProperty] private string _itemOrvatStoreId = "";
    [JsonProperty] private string _itemGoogleStoreId = "";
    [JsonProperty] private string _itemAppleStoreId = "";
    [JsonProperty] private string _platform = "";

    /// <summary>Sells nothing.</summary>
    [JsonConstructor]
    public OfferBundle()
    {
    }

    /// <summary>
    /// Goes through the template constructor so that the entries are cloned here too.
    /// </summary>
    public OfferBundle(OfferBundle original) : this(original, original._tokensAmounts)
    {
    }

    /// <summary>Sells other tokens for the same price.</summary>
    public OfferBundle(OfferBundle template, IEnumerable<TokenAmountById>? tokens)
    {
        (_bundleName, _discount, _defaultPrice, _platform) = (template._bundleName, template._discount, template._defaultPrice, template._platform);
        (_itemOrvatStoreId, _itemGoogleStoreId, _itemAppleStoreId) =
            (template._itemOrvatStoreId, template._itemGoogleStoreId, template._itemAppleStoreId);
        // Whoever changes an amount of a copy must not change the calendar.
        _tokensAmounts = [.. (tokens ?? []).Select(token => new TokenAmountById(token))];
    }

    /// <summary>
    /// The full copy runs first, then the three ids are replaced; contents, price and platform stay
    /// those of the original.
    /// </summary>
    public OfferBundle(OfferBundle original, string orvatStoreId, string googleStoreId, string appleStoreId) : this(original) =>
        (_itemOrvatStoreId, _itemGoogleStoreId, _itemAppleStoreId) = (orvatStoreId, googleStoreId, appleStoreId);

    public string BundleName => _bundleName;

    public string ItemOrvatStoreId => _itemOrvatStoreId;

    public string ItemGoogleStoreId => _itemGoogleStoreId;

    public string ItemAppleStoreId => _itemAppleStoreId;

    /// <summary>
    /// Entries are counted, not amounts: a bundle whose one token has amount 0 is not empty.
    /// </summary>
    public bool IsTokensNullOrEmpty => _tokensAmounts.Count == 0;

    public float GetDefaultPrice() => _defaultPrice;

    public float GetDiscount() => _discount;

    /// <summary>
    /// Null when the bundle has no crystals. With several crystal entries the first is returned,
    /// and GetAddons leaves out all of them.
    /// </summary>
    public ITokensShopItemData? GetCrystalData() => _tokensAmounts.Find(IsCrystal);

    public IEnumerable<ITokensShopItemData> GetAddons() => _tokensAmounts.Where(token => !IsCrystal(token));

    public IStoreData GetStoreData() => new OfferBundle(this);

    public int GetRewardsCount() => _tokensAmounts.Count;

    /// <summary>
    /// The list is new, so adding to it leaves the bundle alone, but the entries are shared:
    /// changing an Amount there changes it here.
    /// </summary>
    public List<TokenAmountById> GetTokensAmounts() => [.. _tokensAmounts];

    /// <summary>
    /// A missing token is logged and answered with an entry of amount 0 that does not join the
    /// bundle, so changing that entry has no effect here.
    /// </summary>
    public TokenAmountById GetTokenAmount(int tokenId)
    {
        if (Find(tokenId) is { } token)
            return token;
        Log.Exception(new KeyNotFoundException($"Cannot find token {tokenId} in {_bundleName}"));
        return new TokenAmountById(tokenId, 0);
    }

    /// <summary>
    /// Sets the amount rather than adding to it: 5 followed by 3 leaves 3. An amount of 0 keeps the
    /// entry, which still counts as a reward.
    /// </summary>
    public void SetTokenAmount(int tokenId, int amount)
    {
        if (Find(tokenId) is { } token)
            token.Amount = amount;
        else
            _tokensAmounts.Add(new TokenAmountById(tokenId, amount));
    }

    /// <summary>Whether this store sells the bundle. Most are sold everywhere.</summary>
    public bool IsValidPlatform(string storeName) => _platform == "" || _platform == storeName;

    private static bool IsCrystal(TokenAmountById token) => token.TokenId == (int)TokenId.Crystal;

    private TokenAmountById? Find(int tokenId) => _tokensAmounts.Find(token => token.TokenId == tokenId);
}
