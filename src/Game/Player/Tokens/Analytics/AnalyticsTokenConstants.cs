namespace Orvat.DeveVudodad.Tokens;

/// <summary>The names of tokens in analytics, which reports of years depend on.</summary>
public static class AnalyticsTokenConstants
{
    public static string TokenIdToString(int tokenId) => (TokenId)tokenId switch
    {
        TokenId.Coin => "gold",
        TokenId.Life => "lives",
        TokenId.Crystal => "crystal",
        TokenId.LivesUnlimited => "unlimited_lives",
        TokenId.Xp => "exp",
        TokenId.HammerBooster => "hammer",
        TokenId.SquashBooster => "squash",
        TokenId.Rocket => "rocket",
        TokenId.ChargingBonus => "rainbow",
        TokenId.Bombs => "bomb_dynamite",
        TokenId.Bomb => "bomb",
        TokenId.RocketUnlimited => "total_unlim_rocket",
        TokenId.ChargingBonusUnlimited => "total_unlim_rainbow",
        TokenId.BombUnlimited => "total_unlim_bomb",
        TokenId.HorizontalBooster => "horizontal_booster",
        TokenId.VerticalBooster => "vertical_booster",
        TokenId.Shuffler => "shuffler",
        TokenId.Stars => "stars",
        TokenId.Merge => "merge_tokens",
        _ => throw new ArgumentException($"Unknown Type {tokenId}"),
    };
}
