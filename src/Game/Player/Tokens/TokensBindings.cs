using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Tokens;

public static class TokensBindings
{
    /// <summary>Needs the player's save, the balance, the windows and the boosters' configuration.</summary>
    public static Container BindTokens(this Container container, TokensResourcesProvider resources, ShopResourcesProvider shopResources)
    {
        container.Bind<TokenChangeReporter>();
        container.BindSignal<OnTokenAmountChangedSignal, TokenChangeReporter>((reporter, change) => reporter.Report(change));
        container.Bind<TokensResourcesProvider>().ToInstance(resources);
        container.Bind<ShopResourcesProvider>().ToInstance(shopResources);
        container.BindAll<TokensModule>();
        container.BindTokenEvents();
        container.BindShopEvents();
        return container;
    }
}
