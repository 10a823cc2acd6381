using Orvat.DeveVudodad.Tokens.Shop.Impl;

namespace Orvat.DeveVudodad.Purchases;

public static class PurchasesBindings
{
    /// <summary>Needs the tokens.</summary>
    public static Container BindPurchases(this Container container)
    {
        container.BindAll<MockInAppPurchasesModule>();
        container.Bind<TokenSellers>();
        return container;
    }
}
