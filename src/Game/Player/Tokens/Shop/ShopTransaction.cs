namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Goes with whoever comes to a shop for want of a token: as soon as they have enough, the shop closes by itself.</summary>
public sealed class ShopTransaction(Func<bool> hasEnough)
{
    /// <summary>Pays nothing; whoever opened the shop goes on by themselves.</summary>
    public bool TryComplete() => hasEnough();
}
