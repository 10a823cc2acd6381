using System.Runtime.InteropServices;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.LevelsChart.Impl;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The league's levels: those that the player has won for the story once more, for each in an order of their own that only a new chapter changes.</summary>
public sealed class ChampionsTournamentLevelsProvider(
    LevelPools levelPools, Lazy<ChampionsTournamentLevelsConfig> config, QuestsDataProvider questsData, QuestTreeModel questTree, IQuests quests,
    IContentScaling contentScaling, IUserData userData)
{
    /// <summary>Without a range of its own the league begins behind these.</summary>
    private const int LevelsForBeginners = 100;

    private IReadOnlyList<ILevelAssetData>? _levels;

    /// <summary>Always the same list.</summary>
    public Task<IReadOnlyList<ILevelAssetData>> GetTournamentsLevelsAsync() => Task.FromResult(_levels ??= CreateSeries());

    /// <summary>How many levels the player has won for the story.</summary>
    private int GetLevelsCountInCompletedQuests() => questsData.QuestDataList.OfType<QuestData>()
        .Where(quest => quests.IsQuestCompleted(quest.QuestId) && questTree.HasNode(quest.QuestId) && questTree.IsNodeEnabled(quest.QuestId))
        .SelectMany(quest => quest.Goals.Where(goal => !goal.Value.IsInvisibleForPlayerGoal).Select(goal => (quest.QuestId, GoalId: goal.Key)))
        .Sum(goal => contentScaling.TryGetStages(goal.QuestId, goal.GoalId, out var stages) ? stages : 0);

    private List<ILevelAssetData> CreateSeries()
    {
        var levels = levelPools.GetDefaultPool()!.Levels.Where(level => level.LevelVariant == 1).Take(GetLevelsCountInCompletedQuests()).ToList<ILevelAssetData>();
        if (!config.Value.TryGetLevelsRangeByDefaultSettings(levels, out var chosen))
            chosen = [.. levels.Skip(LevelsForBeginners)];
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
