using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

public sealed class InAppSaveTests : IDisposable
{
    private readonly TimeProvider _formerClock = Device.Clock;
    private readonly HostClock _clock = new();
    private readonly InAppSave _save = new();

    public InAppSaveTests() => Device.Clock = _clock;

    public void Dispose() => Device.Clock = _formerClock;

    [Fact]
    public void AnUnfinishedPurchaseIsMadeAnewFromTheOldestRequest()
    {
        _save.AddRequestedPurchase(CreateItem(new(0, 500), new(2, 100), new(6, 1)));
        _save.AddRequestedPurchase(CreateItem(new TokenAmountById(0, 1)));

        Assert.True(_save.TryGetRequestedPurchaseItem("pack", out var item));
        Assert.Equal("guid", item.ActionGuid);
        Assert.Equal([(2, 100), (0, 500), (6, 1)], item.GetAllTokens().Select(token => (token.TokenId, token.Amount)));

        _save.RemoveRequestedPurchase("pack");
        Assert.True(_save.TryGetRequestedPurchaseItem("pack", out item));
        Assert.Null(item.PurchaseItemData);
        _save.RemoveRequestedPurchase("pack");
        Assert.False(_save.TryGetRequestedPurchaseItem("pack", out _));

        static PurchaseItemRuntimeData CreateItem(params TokenAmountById[] tokens) => new("guid", "pack", tokens, (int)TokenId.Crystal);
    }

    [Fact]
    public void OnlyTheLastTwoWeeksCount()
    {
        Assert.Equal(0, _save.GetMaxPurchaseForLastTwoWeeks());
        _save.PurchasesLog.Add(new PurchaseRecord { PriceInUsd = 99 });
        _save.AddPurchaseRecord("a", 4.99f, Device.UtcNow.AddDays(-3));
        _save.AddPurchaseRecord("b", 19.99f, Device.UtcNow.AddDays(-15));
        _save.AddPurchaseRecord("c", 9.99f, Device.UtcNow.AddDays(-14));
        Assert.Equal(9.99f, _save.GetMaxPurchaseForLastTwoWeeks());
    }

    [Fact]
    public void AnItemsTimerCanBeStartedAgainAfterEveryPurchase()
    {
        Assert.Equal(default, _save.ActivationDateTime("pack"));
        Assert.False(_save.IsActivatedTimer("pack"));

        for (var i = 0; i < 2; i++)
        {
            _clock.Now += TimeSpan.FromHours(1);
            var start = Device.Now.DateTime;
            Assert.Equal(start, _save.ActivationDateTime("pack"));
            _clock.Now += TimeSpan.FromMinutes(1);
            Assert.Equal(start, _save.ActivationDateTime("pack"));
            Assert.True(_save.IsActivatedTimer("pack"));
            Assert.False(_save.InfoSave("pack").WasItemPurchased);

            _save.ItemPurchaseSave("pack");
            Assert.False(_save.ItemsData["pack"].IsActive);
            Assert.False(_save.IsActivatedTimer("pack"));
        }
    }

    [Fact]
    public void PricesOutliveTheStore()
    {
        var end = new DateTimeOffset(2024, 5, 1, 12, 0, 0, TimeSpan.Zero);
        _save.SetLastLocalizedPriceForItem("pack", "4,99 €", 4.99m, true, "9,99 €", 9.99m, end.LocalDateTime);
        Assert.Equal(("4,99 €", 4.99f), (_save.GetLocalizedPriceForItemId("pack"), _save.GetPriceForItemId("pack")));
        Assert.Equal(end.UtcDateTime, _save.GetSaleEndDateUtcForItemId("pack"));

        _save.SetLastLocalizedPriceForItem("pack", "9,99 €", 9.99m, false, null, null, null);
        Assert.Equal(("", 0), (_save.GetLocalizedBasePriceForItemId("pack"), _save.GetBasePriceForItemId("pack")));
        Assert.Null(_save.GetSaleEndDateUtcForItemId("pack"));

        Assert.Null(_save.GetLocalizedPriceForItemId("other"));
        Assert.Single(_save.ItemsData);
    }
}
