/*
 * Builds the label of the current level for transaction analytics, trying the tournament first,
 * then a side character quest, then the classic level.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Names the level in which the player earns or spends something.</summary>
public sealed class LevelTransactionsAnalyticsFromGetter(
    IChampionsTournament championsTournament, IMatch3Module match3Module, ISideCharacterQuestsLauncher sideCharacterQuestsLauncher)
{
    public string GetLevelFrom()
    {
        if (championsTournament.IsActive)
            return $"{championsTournament.CurrentTournamentLevelAsset?.Name}_league";
        var levelId = match3Module.LastStartedLevelData?.LevelId;
        // Level 12 gives "level_12_sq_7" during quest 7 and "12_classic" otherwise; a null level
        // id leaves its place blank.
        return sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest) ? $"level_{levelId}_sq_{quest.Id}" : $"{levelId}_classic";
    }
}
