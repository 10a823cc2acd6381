using System.Diagnostics.CodeAnalysis;
using Google.Protobuf;
using Orvat.HollinOfUsko.Balance.Data;

namespace Orvat.HollinOfUsko.FeatureToggle.Data;

public sealed partial class EconomyMainBalanceRemoteConfig
{
    /// <summary>Takes over only the rewards above 0; without any the text is not valid.</summary>
    public static bool TryParseValid(string text, [NotNullWhen(true)] out EconomyMainBalanceRemoteConfig? config, out string analyticsJson)
    {
        config = null;
        analyticsJson = "";
        if (string.IsNullOrWhiteSpace(text) || !TryParse(text, out var parsed))
            return false;
        var valid = new EconomyMainBalanceRemoteConfig
        {
            M3NormalCrystalsReward = ValidOrNone(parsed.M3NormalCrystalsReward),
            M3HardCrystalsReward = ValidOrNone(parsed.M3HardCrystalsReward),
            M3SuperhardCrystalsReward = ValidOrNone(parsed.M3SuperhardCrystalsReward),
        };
        if (valid.CalculateSize() == 0)
            return false;
        config = valid;
        analyticsJson = JsonFormatter.Default.Format(valid);
        return true;
    }

    public void ApplyM3CrystalRewardsTo(Match3RewardsBalance balance)
    {
        balance.NormalLevelCrystalsRewardAmount = M3NormalCrystalsReward ?? balance.NormalLevelCrystalsRewardAmount;
        balance.HardLevelCrystalsRewardAmount = M3HardCrystalsReward ?? balance.HardLevelCrystalsRewardAmount;
        balance.VeryHardLevelCrystalsRewardAmount = M3SuperhardCrystalsReward ?? balance.VeryHardLevelCrystalsRewardAmount;
    }

    private static int? ValidOrNone(int? reward) => reward > 0 ? reward : null;

    private static bool TryParse(string text, [NotNullWhen(true)] out EconomyMainBalanceRemoteConfig? config)
    {
        try
        {
            config = Parser.ParseJson(text);
        }
        catch (IOException)
        {
            config = null;
        }
        return config is not null;
    }
}
