namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>The ribbon on something on sale. The best offer hides the popular one.</summary>
[Flags]
public enum ShopItemTags
{
    Invisible = 0,
    BestOffer = 2,
    Popular = 4,
}
