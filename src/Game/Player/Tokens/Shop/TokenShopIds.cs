namespace Orvat.DeveVudodad.Tokens;

/// <summary>The shops that take tokens. Content has the names.</summary>
public enum TokenShopId
{
    SoftCurrencyShop = 0,
    LivesShop = 1,
}

/// <summary>What is sold for tokens. Content has the names, messages and analytics the numbers.</summary>
public enum TokenShopItemId
{
    CoinsPack1 = 0,
    CoinsPack2 = 1,
    CoinsPack3 = 2,
    CoinsPack4 = 3,
    CoinsPack5 = 4,
    CoinsPack6 = 5,
    LifeRecover = 6,
    SquashBoosterRecover = 7,
    HammerBoosterRecover = 8,
    AmuletRocketRecover = 9,
    AmuletChargingBonusRecover = 10,
    AmuletBombsRecover = 11,
    AmuletBombRecover = 12,
    HorizontalBoosterRecover = 13,
    VerticalBoosterRecover = 14,
    ReshuflerBoosterRecover = 15,
}
