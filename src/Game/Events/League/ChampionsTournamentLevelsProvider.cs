using System.Runtime.InteropServices;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.LevelsChart.Impl;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The league's levels: those that the player has won for the story once more, for each in an order of their own that only a new chapter changes.</summary>
public sealed class ChampionsTournamentLevelsProvider(
    LevelPools levelPools, Lazy<ChampionsTournamentLevelsConfig> config, QuestsDataProvider questsData, QuestTreeModel questTree, IQuests quests,
    IContentScaling contentScaling, IUserData userData, IAssets assets, CutScenesResourcesProvider cutScenes)
{
    /// <summary>Without a range of its own the league begins behind these.</summary>
    private const int LevelsForBeginners = 100;

    private IReadOnlyList<ILevelAssetData>? _levels;

    /// <summary>Always the same list.</summary>
    public Task<IReadOnlyList<ILevelAssetData>> GetTournamentsLevelsAsync() => Task.FromResult(_levels ??= CreateSeries());

    /// <summary>How many levels the whole story has.</summary>
    public int GetLevelsCountInAllQuests() => GetLevelsCount(questsData.QuestDataList.OfType<QuestData>());

    /// <summary>How many of them the player has won.</summary>
    public int GetLevelsCountInCompletedQuests() =>
        GetLevelsCount(questsData.QuestDataList.OfType<QuestData>().Where(quest => quests.IsQuestCompleted(quest.QuestId)));

    private int GetLevelsCount(IEnumerable<QuestData> questsToCount) => questsToCount
        .Where(quest => questTree.HasNode(quest.QuestId) && questTree.IsNodeEnabled(quest.QuestId))
        .SelectMany(quest => quest.Goals.Where(goal => !goal.Value.IsInvisibleForPlayerGoal).Select(goal => (quest.QuestId, GoalId: goal.Key)))
        .Sum(goal => contentScaling.TryGetStages(goal.QuestId, goal.GoalId, out var stages) ? stages : 0);

    private List<ILevelAssetData> CreateSeries()
    {
        var levels = levelPools.GetDefaultPool()!.Levels.Where(level => level.LevelVariant == 1).Take(GetLevelsCountInCompletedQuests()).ToList<ILevelAssetData>();
        if (!config.Value.TryGetLevelsRangeByDefaultSettings(levels, out var chosen))
            chosen = [.. levels.Skip(LevelsForBeginners)];
        // Those with a lesson of their own only make sense in the story.
        if (assets.GetAsset(cutScenes.CutScenesByGameStageM3Config) is { } lessons)
            chosen.RemoveAll(level => level is LevelAssetData { LevelNum: var number } && lessons.IsHasCutScene(number));
        return Shuffle(chosen);
    }

    /// <summary>The save only has the place in the list, so it must come out the same in each run.</summary>
    private List<ILevelAssetData> Shuffle(List<ILevelAssetData> levels)
    {
        var random = new Random(GetSeed(userData.UserId));
        var shuffled = new List<ILevelAssetData>();
        foreach (var level in levels)
        {
            var place = random.Next(shuffled.Count + 1);
            shuffled.Add(level);
            (shuffled[place], shuffled[^1]) = (level, shuffled[place]);
        }
        return shuffled;
    }

    private static int GetSeed(Guid userId)
    {
        Span<byte> bytes = stackalloc byte[16];
        userId.TryWriteBytes(bytes);
        var words = MemoryMarshal.Cast<byte, int>(bytes);
        return words[0] ^ words[1] ^ words[2] ^ words[3];
    }
}
