using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <inheritdoc cref="IHotOffers"/>
public sealed class HotOffersModule(
    HotOffersConfig config, HotOffersResourcesProvider resources, IInAppPurchasesModule purchases, StoreListener store, ITokens tokens, IMatch3Module match3Module,
    ILevelsChart levelsChart, ISaveStateProvider saveStateProvider) : IHotOffers, IInitializable, IDisposable
{
    /// <summary>Of players that nobody has put into a group.</summary>
    private const string UnknownCohort = "unknown_cohort";

    private IHotOffersSave Save => saveStateProvider.HotOffersSave;

    private bool IsExtraMovesConditionMet => config.IsMovesHotOfferLogicEnabled
        && match3Module.CurrentLevelFails - Save.GetFailsOnPurchaseLastExtraMovesOfferForLevel(match3Module.CurrentLevelId ?? "")
            >= config.FailedM3LevelsForShowingExtraMovesHotOffer;

    public void Initialize()
    {
        purchases.OnPurchase += OnPurchase;
        match3Module.OnSessionWin += OnSessionWin;
        match3Module.OnSessionFail += OnSessionFail;
    }

    public void Dispose()
    {
        purchases.OnPurchase -= OnPurchase;
        match3Module.OnSessionWin -= OnSessionWin;
        match3Module.OnSessionFail -= OnSessionFail;
    }

    public void SetLasFailedLevelId(string levelId) => Save.LastFailedLevelId = levelId;

    public bool TryGetHotOfferData(HotOfferDisplayPoint displayPoint, IPurchasableByCrystalsView shop, [NotNullWhen(true)] out HotOffer? offer)
    {
        offer = null;
        var type = displayPoint == HotOfferDisplayPoint.BuyLife ? HotOfferType.Unlims : IsExtraMovesConditionMet ? HotOfferType.ExtraMoves : HotOfferType.Simple;
        if (levelsChart.MainGameStage.CurrentValue <= config.HotOffersStartLevel || FindBundle(type) is not { } bundle || !IsHelp(type, bundle.OfferBundle, shop))
            return false;
        offer = new HotOffer(bundle, new PurchaseItemRuntimeData(bundle.OfferBundle), resources.GetInAppViewByHotOfferType(type));
        return true;
    }

    private HotOfferBundle? FindBundle(HotOfferType type)
    {
        var cohort = saveStateProvider.LiveOpsActionsSave.UserCohort is { Length: > 0 } known ? known : UnknownCohort;
        var names = Array.Find(config.HotOffersNamesByCohorts, entry => entry.CohortName == cohort)?.HotOfferNames;
        return ParamsSplitter.SplitParameters(names)
            .Select(name => Array.Find(config.HotOfferBundles, bundle => bundle.OfferBundle.BundleName == name))
            .FirstOrDefault(bundle => bundle?.HotOfferType == type);
    }

    /// <summary>For those who can't pay, and only if they could pay with it or need to no more.</summary>
    private bool IsHelp(HotOfferType type, OfferBundle bundle, IPurchasableByCrystalsView shop)
    {
        var missing = shop.PriceInCrystals - AmountOf((TokenId)shop.PriceTokenId);
        if (missing <= 0 || !store.IsAvailable(bundle.ItemOrvatStoreId))
            return false;
        return type == HotOfferType.Unlims
            ? AmountOf(TokenId.Life) < 1
            : bundle.GetTokensAmounts().Find(token => token.TokenId == shop.PriceTokenId)?.Amount >= missing;
    }

    private int AmountOf(TokenId id) => tokens.GetTokenById((int)id)?.Amount.CurrentValue ?? 0;

    /// <summary>Also of what was bought in an earlier run.</summary>
    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] goods)
    {
        var bundle = Array.Find(config.HotOfferBundles, bundle => bundle.OfferBundle.ItemOrvatStoreId == (item as PurchaseItemRuntimeData)?.OrvatItemId);
        if (bundle is not { ExtraMovesCount: > 0 })
            return;
        var levelId = match3Module.CurrentLevelId is { Length: > 0 } current ? current : Save.LastFailedLevelId;
        if (levelId.Length == 0)
        {
            Log.Exception(new InvalidOperationException("#HotOffersModule# LastFailedLevelId is null or empty. User can't get extra moves"));
            return;
        }
        Save.SetFailsOnPurchaseLastExtraMovesOfferForLevel(levelId, match3Module.CurrentLevelFails);
        Save.ModifyExtraMovesByLevelName(levelId, bundle.ExtraMovesCount);
    }

    private void OnSessionWin(ILevelSession session)
    {
        Save.ClearExtraMoves();
        Save.ClearFailsOnPurchaseLastExtraMovesOffer();
    }

    private void OnSessionFail(ILevelSession session) => Save.LastFailedLevelId = session.LevelData.LevelId;
}
