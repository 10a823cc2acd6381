using Google.Protobuf.Collections;
using Orvat.DeveVudodad.Match3.Data;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Brings the new boosters to those who are far enough, and turns the old ones that they own into them.</summary>
public sealed class FixSave330 : IFixSaveState
{
    private const int ChargingBonusUnlockStage = 30;

    private static readonly (Match3BoosterId Booster, int Stage)[] UnlockStages =
    [
        (Match3BoosterId.HorizontalBooster, 15),
        (Match3BoosterId.VerticalBooster, 22),
        (Match3BoosterId.Shuffler, 25),
    ];

    public SaveState Fix(SaveState saveState)
    {
        var stage = saveState.Analytics.LevelPassed + 1;
        ConvertAmounts(saveState.Token.AmountsTokens);
        ConvertUnlocks(saveState.Booster.UnlockedBoosters, stage);
        saveState.LiveOpsActionsSave.LaunchedActionsSaveDataJsons.Clear();
        if (saveState.InApp.PurchasesLog.LastOrDefault() is { } purchase)
            saveState.LiveOpsActionsSave.LastPurchaseSinceCohortChange = purchase.PriceInUsd;
        return saveState;
    }

    private static void ConvertAmounts(MapField<int, int> amounts)
    {
        foreach (var booster in (int[])[(int)TokenId.Bomb, (int)TokenId.Rocket])
            if (amounts.TryGetValue(booster, out var amount))
                amounts[booster] = amount * 2;
        if (amounts.TryGetValue((int)TokenId.SquashBooster, out var squashes))
            amounts[(int)TokenId.HorizontalBooster] = amounts[(int)TokenId.VerticalBooster] = squashes;
        amounts[(int)TokenId.SquashBooster] = 0;
    }

    private static void ConvertUnlocks(RepeatedField<int> unlocked, int stage)
    {
        unlocked.AddOnce((int)Match3BoosterId.Squash);
        foreach (var (booster, unlockStage) in UnlockStages)
            if (unlockStage < stage)
                unlocked.AddOnce((int)booster);
        if (stage <= ChargingBonusUnlockStage)
            unlocked.Remove((int)Match3BoosterId.ChargingBonus);
    }
}
