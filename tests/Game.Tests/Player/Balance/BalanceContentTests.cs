using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.HollinOfUsko.Balance.Data;

namespace Game.Tests.Balance;

/// <summary>The numbers that the game comes with: whoever reads them relies on each being there.</summary>
public sealed class BalanceContentTests
{
    private static readonly int[] TokenIds = Array.ConvertAll(Enum.GetValues<TokenId>(), id => (int)id);

    private readonly BalanceData _balance = Read(BuiltContent.Find(BuiltContent.Game)!);

    [Fact]
    public void EveryTokenAndPieceHasItsNumbers()
    {
        Assert.Equal(TokenIds, _balance.Tokens.Ids);
        Assert.True(_balance.Tokens.GetBalanceItemById((int)TokenId.Life).DefaultMaxValue > 0);
        Assert.Equal(Enumerable.Range(0, 9), _balance.Match3Points.BalanceMap.Keys);
        Assert.Equal(Enumerable.Range(0, 10), _balance.Match3Boosters.BalanceMap.Keys);
        Assert.True(_balance.Match3Rewards.NormalLevelCrystalsRewardAmount > 0);
    }

    [Fact]
    public void EverythingOnSaleHasAPriceAndGivesSomething()
    {
        ITokensShopBalance shop = _balance.TokensShop;
        Assert.Equal(Enumerable.Range(0, 16), shop.Ids);
        var items = shop.Ids.Select(shop.GetBalanceItemById).ToList();
        Assert.Contains(items, item => item.PurchaseItemData.TokenId == (int)TokenId.Life);
        Assert.All(items, item => AssertIsSomething(item.PriceItemData));
        Assert.All(items, AssertIsWorthBuying);

        IPurchasesBalance products = _balance.InappPurchases;
        Assert.Equal(Enumerable.Range(0, 12), products.Ids);
        Assert.All(products.Ids.Select(products.GetBalanceItemById), product =>
        {
            AssertIsWorthBuying(product);
            Assert.True(product.DefaultPrice >= 0);
            Assert.Same(product, products.GetBalanceItemByOrvatItemId(product.ItemStoreData.ItemOrvatStoreId));
            Assert.NotEmpty(product.ItemStoreData.ItemGoogleStoreId);
            Assert.NotEmpty(product.ItemStoreData.ItemAppleStoreId);
        });
    }

    [Fact]
    public void ANewPlayerCanBuyExtraMovesOnce()
    {
        var offer = _balance.Match3ExtraMovesBalance.GetBalanceItemById(0);
        Assert.True(offer.MovesCounts > 0);
        Assert.InRange(offer.PriceValue, 1, _balance.Tokens.GetBalanceItemById(offer.PriceTokenId).DefaultAmount);
    }

    /// <summary>
    /// Each building's states must follow each other without gaps over all levels. The end has a level to itself: players who wait there find what comes next.
    /// </summary>
    [Fact]
    public void TheSettlementGrowsStepByStep()
    {
        var settlement = _balance.SettlementBalance;
        var states = new Dictionary<int, int>();
        for (var level = 0; level < settlement.MaxSettlementLevel - 1; level++)
            foreach (var upgrade in settlement.GetLevelBalanceItemById(level)!.UpgradeBuildingBalanceItems!)
            {
                Assert.Equal(states.GetValueOrDefault(upgrade.BuildingId), upgrade.BuildingStateId);
                Assert.True(upgrade is { Price: > 0, ProgressValue: > 0, IsEndProgressBuilding: false });
                states[upgrade.BuildingId] = upgrade.BuildingStateId + 1;
            }
        var end = settlement.GetLevelBalanceItemById(settlement.MaxSettlementLevel - 1)!;
        Assert.True(Assert.Single(end.UpgradeBuildingBalanceItems!).IsEndProgressBuilding);
        Assert.Equal(0, end.GetSignificantHashCode());
    }

    private static BalanceData Read(ContentIndex content) =>
        BalanceData.Parser.ParseFrom(File.ReadAllBytes(Path.Combine(content.Folder, content.Entries["balance/balance"].File)));

    private static void AssertIsWorthBuying(IBaseShopBalanceItem item)
    {
        AssertIsSomething(item.PurchaseItemData);
        Assert.All(item.Addons, AssertIsSomething);
    }

    private static void AssertIsSomething(ITokensShopItemData item)
    {
        Assert.Contains(item.TokenId, TokenIds);
        Assert.True(item.Amount > 0);
    }
}
