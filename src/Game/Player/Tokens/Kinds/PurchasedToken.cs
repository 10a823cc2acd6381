namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Something bought in a view of its own for as long as the game runs: nothing of it is saved.</summary>
public sealed class PurchasedToken(int tokenId, PurchasedTokenData data) : BaseToken(tokenId, data), IPurchasedToken
{
    public override SceneObject? ViewTemplate => data.ShopItem;

    public Sprite? ShopIcon => data.ShopIcon;

    public SceneObject? ShopView => data.ShopView;

    public int ResourceTokenId => data.ResourceTokenId;

    public override void AddToAmount(int diffValue)
    {
        SetAmount(Math.Max(0, Amount.CurrentValue + diffValue));
        RaiseChanged();
    }
}
