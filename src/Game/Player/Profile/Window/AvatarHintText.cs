using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Tells how an avatar is earned.</summary>
public sealed class AvatarHintText(ILocalization localization, ChaptersController chapters)
{
    public string Get(AvatarUnlockCondition condition) => condition.Type switch
    {
        AvatarUnlockConditionType.WinLevels => localization.Format("avatar_win_levels", condition.Value),
        AvatarUnlockConditionType.FirstTryWinLevels => localization.Format("avatar_first_try_levels", condition.Value),
        AvatarUnlockConditionType.QuestComplete => localization.Format("avatar_chapter", chapters.GetChapterNumberByQuestId((int)condition.QuestId)),
        AvatarUnlockConditionType.FirstTryGoals => localization.Format("avatar_first_try_goals", condition.Value),
        AvatarUnlockConditionType.CompletedQuests => localization.Format("avatar_goals", condition.Value),
        AvatarUnlockConditionType.SettlementLevel => localization.Format("avatar_settlement", condition.Value),
        AvatarUnlockConditionType.EventRewards => localization.Format("avatar_event", localization.GetText(condition.StringValue)),
        AvatarUnlockConditionType.ScoreInWeeklyTournaments => localization.Format("avatar_race_points", condition.Value),
        AvatarUnlockConditionType.WinsInWeeklyTournaments => localization.Format("avatar_races_won", condition.Value),
        AvatarUnlockConditionType.ScoreInDailyTournaments => localization.Format("avatar_daily_race_points", condition.Value),
        AvatarUnlockConditionType.WinsInDailyTournaments => localization.Format("avatar_daily_races_won", condition.Value),
        AvatarUnlockConditionType.FirstFinishTournament => localization.GetText(condition.StringValue == "daily_tournament" ? "avatar_daily_race_end" : "avatar_race_end"),
        AvatarUnlockConditionType.FirstPurchase => condition.StringValue == AvatarUnlockCondition.AnyPurchase
            ? localization.GetText("avatar_purchase") : localization.Format("avatar_purchase_offer", localization.GetText(condition.CustomLocalizationKey)),
        _ => condition.CustomLocalizationKey.Length > 0 ? localization.GetText(condition.CustomLocalizationKey) : "",
    };
}
