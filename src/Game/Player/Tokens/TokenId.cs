namespace Orvat.DeveVudodad.Tokens;

/// <summary>Everything the player can own a number of. Content has the names, saves and what comes from a server the numbers.</summary>
public enum TokenId
{
    Coin = 0,
    Life = 1,
    Crystal = 2,
    Chapter = 3,
    LivesUnlimited = 4,
    Xp = 5,
    HammerBooster = 6,
    SquashBooster = 7,
    Rocket = 8,
    ChargingBonus = 9,
    Bombs = 10,
    Bomb = 11,
    RocketUnlimited = 12,
    ChargingBonusUnlimited = 13,
    BombUnlimited = 14,
    HorizontalBooster = 15,
    VerticalBooster = 16,
    Shuffler = 17,
    Stars = 18,
    Merge = 19,
}
