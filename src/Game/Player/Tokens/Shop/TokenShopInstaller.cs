namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Lets a shop's window hear of what is bought in it, and of nothing else.</summary>
public sealed class TokenShopInstaller : ContextInstaller
{
    [Authored] private TokenItemsShopWindow _window = null!;

    public override void InstallBindings()
    {
        Container.DeclareSignal<TokensPackagePurchaseSignal>();
        Container.Bind<TokenItemsShopWindow>().ToInstance(_window);
        Container.BindSignal<TokensPackagePurchaseSignal, TokenItemsShopWindow>((window, signal) => window.OnTokensPackagePurchase(signal));
    }
}
