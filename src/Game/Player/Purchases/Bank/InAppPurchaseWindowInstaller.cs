namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Lets the bank's window hear of what is bought in it, and of nothing else.</summary>
public sealed class InAppPurchaseWindowInstaller : ContextInstaller
{
    [Authored] private InAppPurchasesWindow _inAppPurchasesWindow = null!;
    [Authored] private DlgHardAnalyticsComponent _analyticsComponent = null!;

    public override void InstallBindings()
    {
        Container.DeclareSignal<InAppPackagePurchaseSignal>();
        Container.Bind<InAppPurchasesWindow>().ToInstance(_inAppPurchasesWindow);
        Container.Bind<DlgHardAnalyticsComponent>().ToInstance(_analyticsComponent);
        Container.BindSignal<InAppPackagePurchaseSignal, DlgHardAnalyticsComponent>((analytics, signal) => analytics.OnInAppPackagePurchase(signal));
        Container.BindSignal<InAppPackagePurchaseSignal, InAppPurchasesWindow>((window, signal) => window.OnInAppPackagePurchase(signal));
    }
}
