using Orvat.DeveVudodad.SideCharacterQuests;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What reports call the kind of play, and a level in it.</summary>
public static class KindsOfPlay
{
    public static string GetKindOfPlay(this ISideCharacterQuestsLauncher sideQuests, bool isLeague) =>
        isLeague ? "league" : sideQuests.IsQuestPlaying() ? "side_quests" : "classic";

    /// <summary>A side quest lends levels, so its own id comes first.</summary>
    public static string GetReportedId(this ISideCharacterQuestsLauncher sideQuests, string levelId) =>
        sideQuests.TryGetPlayingQuest(out var quest) ? $"sq_{quest.Id}_{levelId}" : levelId;
}
