using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;

namespace SaveWriter;

/// <summary>Buys crystals with the game's own services. Each one is another start of the game.</summary>
public sealed class Customer
{
    private const string Product = "crystals_1";

    private readonly InAppPurchasesModule _purchases;
    private readonly InAppPurchasesResourcesProvider _resources = Assets.Load<InAppPurchasesResourcesProvider>("shops/purchases")!;
    private readonly ITokens _tokens;

    public Customer(HeadlessHost host)
    {
        var services = host.Load("contexts/first").Find<SceneContext>()!.Container;
        _tokens = services.Resolve<ITokens>();
        var listener = services.Instantiate<StoreListener>(new WillingStore(), _resources);
        _purchases = services.Instantiate<InAppPurchasesModule>(_resources, listener, new LiveOpsConfig());
        _purchases.Initialize();
        listener.TakeUnasked();
    }

    public int Crystals => _tokens.GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue;

    public int CrystalsAtFirst => _tokens.GetTokenBalanceItem((int)TokenId.Crystal).DefaultAmount;

    public int CrystalsInPack => Item.PurchaseItemData!.Amount;

    private PurchaseItemRuntimeData Item => _resources.TryGetAvailablePurchaseItem(Product, out var item) ? item : throw new InvalidOperationException(Product);

    public void Buy() => _purchases.RequestPurchase(Item, new StartPurchaseData(Guid.NewGuid(), "", Crystals), (_, _) => Task.CompletedTask);
}
