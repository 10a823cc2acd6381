using Game.Tests.Saves;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Settlement.Impl;

namespace Game.Tests.Settlement;

/// <summary>Levels are written as "id.state:price", with a semicolon between them.</summary>
public sealed class SettlementStateTests : SaveHost
{
    private const string Town = "1.0:60 1.1:80 2.0:70 3.0:90; 2.1:50 4.0:40; 0.0:0";

    /// <summary>What is built, and what is offered then, two at a time.</summary>
    [Theory]
    [InlineData("", "1.0 2.0")]
    [InlineData("1.0", "1.1 2.0")]
    [InlineData("1.0 2.0", "1.1 3.0")]
    [InlineData("1.0 2.0 1.1", "3.0")]
    [InlineData("1.0 2.0 1.1 3.0", "2.1 4.0")]
    [InlineData("1.0 2.0 1.1 3.0 4.0 2.1", "0.0")]
    public void EachBuildingOffersItsNextState(string built, string expected)
    {
        var state = Start(Town);
        Build(state, built);
        Assert.Equal(expected, Offered(state));
        Assert.Equal(expected, Offered(Start(Town)));
    }

    /// <summary>Two upgrades of the first level are bought for 130 coins, then the game comes with another balance.</summary>
    [Theory]
    [InlineData("2.0:70 1.0:60 1.1:80 3.0:90; 0.0:0", 0)]
    [InlineData("1.0:60 1.1:80 2.0:70 3.0:90; 2.1:999; 0.0:0", 0)]
    [InlineData("1.0:60 1.1:80 2.0:71 3.0:90; 0.0:0", 130)]
    [InlineData("1.0:60 1.1:80 3.0:90; 0.0:0", 130)]
    public void OnlyWhatThePlayerPaidForAndIsOtherwiseNowComesBack(string newBalance, int owed)
    {
        Build(Start(Town), "1.0 2.0");
        var state = Start(newBalance);
        Assert.Equal(owed, state.TokensToRefund);
        Assert.Equal(owed == 0 ? 0 : -1, state.GetBuildingStateId(1));
    }

    [Fact]
    public void WhoeverWaitsAtTheEndGoesOnWhenMoreIsAdded()
    {
        Build(Start(Town), "1.0 2.0 1.1 3.0 4.0 2.1");
        var state = Start("1.0:60 1.1:80 2.0:70 3.0:90; 2.1:50 4.0:40; 4.1:30; 0.0:0");
        Assert.Equal(("4.1", 0), (Offered(state), state.TokensToRefund));
        Build(state, "4.1");
        Assert.Equal((3, "0.0"), (state.CurrentSettlementLevel, Offered(state)));
    }

    [Fact]
    public void ASaveBeyondTheBalanceComesBackIntoIt()
    {
        Build(Start(Town), "1.0 2.0 1.1 3.0 4.0 2.1");
        Assert.Equal(1, Start("1.0:60 1.1:80 2.0:70 3.0:90; 0.0:0").CurrentSettlementLevel);
        Assert.Equal((0, 0f, ""), Start("") is var empty ? (empty.CurrentSettlementLevel, empty.GetCurrentSettlementLevelProgressNormalized, Offered(empty)) : default);
    }

    private static void Build(SettlementState state, string upgrades)
    {
        foreach (var upgrade in upgrades.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var ids = upgrade.Split('.');
            state.UpgradeBuilding(int.Parse(ids[0]), int.Parse(ids[1]));
            state.TryUpdateLevelState();
        }
    }

    private static string Offered(SettlementState state) =>
        string.Join(' ', state.CurrentAvailableBuildings.Select(upgrade => $"{upgrade.BuildingId}.{upgrade.BuildingStateId}"));

    /// <summary>Another start of the game on the same save.</summary>
    private SettlementState Start(string levels)
    {
        var balance = new SettlementBalance { MaxAvailableBuildings = 2 };
        foreach (var (level, upgrades) in levels.Split(';', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            var item = new SettlementLevelBalanceItem { BuildingOrder = new SettlementBuildingOrder() };
            foreach (var upgrade in upgrades.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var numbers = upgrade.Split('.', ':').Select(int.Parse).ToArray();
                item.BuildingOrder.Building.Add(new UpgradeBuildingBalance { Id = numbers[0], StateId = numbers[1], Price = numbers[2], ProgressValue = 1 });
            }
            balance.SettlementLevelBalanceItems.Add(level, item);
        }
        if (_saves is null)
        {
            _saves = StartSaves();
            _saves.CreateDataStorage();
        }
        var state = new SettlementState(_saves, balance);
        state.Initialize();
        return state;
    }

    private ISaveStateProvider? _saves;
}
