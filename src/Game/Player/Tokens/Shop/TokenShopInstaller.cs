namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Lets a shop's window hear of what is bought in it, and of nothing else.</summary>
public sealed class TokenShopInstaller : ContextInstaller
{
    [Authored] private TokenItemsShopWindow _window = null!;
    [Authored] private DlgGoldAnalyticsComponent _analyticsComponent = null!;

    public override void InstallBindings()
    {
        Container.DeclareSignal<TokensPackagePurchaseSignal>();
        Container.Bind<TokenItemsShopWindow>().ToInstance(_window);
        Container.Bind<DlgGoldAnalyticsComponent>().ToInstance(_analyticsComponent);
        Container.BindSignal<TokensPackagePurchaseSignal, DlgGoldAnalyticsComponent>((analytics, signal) => analytics.OnTokensPackagePurchase(signal));
        Container.BindSignal<TokensPackagePurchaseSignal, TokenItemsShopWindow>((window, signal) => window.OnTokensPackagePurchase(signal));
    }
}
