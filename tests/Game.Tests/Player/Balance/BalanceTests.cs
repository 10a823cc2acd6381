using Google.Protobuf;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Settlement;

namespace Game.Tests.Balance;

public sealed class BalanceTests
{
    [Fact]
    public void AnIdReadTwiceKeepsItsPlaceAndTakesTheLaterValue()
    {
        var first = Read("""{"balance_map": {"5": {"points": 1}, "2": {"points": 2}}}""").ToByteArray();
        var second = Read("""{"balance_map": {"5": {"points": 9}}}""").ToByteArray();

        var both = Match3PointsBalance.Parser.ParseFrom([.. first, .. second]);
        Assert.Equal([9, 2], both.Items.Select(item => item.Points));
        Assert.Equal("Balance item  id:\"3\" not found!", Assert.Throws<KeyNotFoundException>(() => both.GetBalanceItemById(3)).Message);

        static Match3PointsBalance Read(string json) => Match3PointsBalance.Parser.ParseJson(json);
    }

    [Fact]
    public void TheLastOfferOfExtraMovesRepeats()
    {
        using var log = new LogLines();
        IMatch3ExtraMovesBalancePart offers =
            Match3ExtraMovesBalance.Parser.ParseJson("""{"balance_map": {"5": {"price_value": 50}, "0": {"price_value": 10}}}""");

        Assert.Equal(10, offers.GetBalanceItemById(0).PriceValue);
        Assert.Empty(log.Lines);
        Assert.Equal(50, offers.GetBalanceItemById(2).PriceValue);
        Assert.Equal(["#ExtraMoveBalance#[2] isn't found config for continue game. Changed to: [5]"], log.Lines);
    }

    [Fact]
    public void ASettlementLevelIsKnownByWhatThePlayerSeesOfIt()
    {
        var level = Read("""{"id": 4, "state_id": 2, "price": 100, "progress_value": 10}""");
        Assert.Equal(99, level.UpgradeBuildingBalanceItems![0].GetSignificantHashCode());
        // Saved games hold this number.
        Assert.Equal(98, level.GetSignificantHashCode());
        Assert.Equal(98, Read("""{"id": 4, "state_id": 2, "price": 100, "progress_value": 11}""").GetSignificantHashCode());
        Assert.Equal(1, Read("").GetSignificantHashCode());

        static ISettlementLevelBalanceItem Read(string upgrades) =>
            SettlementLevelBalanceItem.Parser.ParseJson($$$"""{"buildings_order": {"building": [{{{upgrades}}}]}}""");
    }

    [Fact]
    public void OnlyTheEndMayLackASettlementLevel()
    {
        var settlement = SettlementBalance.Parser.ParseJson("""{"settlement_level_balance_items": {"0": {}, "2": {}}}""");

        Assert.Equal(2, settlement.MaxSettlementLevel);
        Assert.NotNull(settlement.GetLevelBalanceItemById(2));
        Assert.Null(settlement.GetLevelBalanceItemById(3));
        Assert.Throws<KeyNotFoundException>(() => settlement.GetLevelBalanceItemById(1));
        Assert.Throws<KeyNotFoundException>(() => settlement.GetLevelBalanceItemById(-1));
    }
}
