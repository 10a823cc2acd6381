using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.GameProgress;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>What all quests change in the world.</summary>
public sealed class QuestsDataProvider : DataAsset
{
    [Authored] private ProgressByQuestsConfigTest _config = new();
    [Authored] private List<QuestData?> _questDataList = [];

    private Dictionary<int, QuestData>? _questIdToQuestData;

    /// <summary>Those that are active in every run, before the first quest.</summary>
    public IReadOnlyList<IEventProgressTrigger> FirstStartGameQuestTriggers => _config.FirstStartGameQuestTriggers;

    public IReadOnlyList<QuestData?> QuestDataList => _questDataList;

    public IReadOnlyDictionary<int, QuestData> QuestIdToQuestData => _questIdToQuestData ??= CreateMap();

    public QuestData? GetQuestDataById(int questId) => QuestIdToQuestData.GetValueOrDefault(questId);

    public bool TryGetQuestDataById(int questId, [NotNullWhen(true)] out QuestData? questData)
    {
        if (QuestIdToQuestData.TryGetValue(questId, out questData))
            return true;
        Log.Exception(new KeyNotFoundException($"Unable to find quest data for id {questId}"));
        return false;
    }

    private Dictionary<int, QuestData> CreateMap()
    {
        var map = new Dictionary<int, QuestData>();
        foreach (var questData in _questDataList)
            if (questData is null)
                Log.Exception(new InvalidDataException("Unable to add empty quest data to dictionary. Delete it from questTriggerDataList"));
            else if (!map.TryAdd(questData.QuestId, questData))
                Log.Exception(new InvalidDataException(
                    $"Unable to add quest with id {questData.QuestId} to dictionary. Search questTriggerDataList for quest Id duplicates"));
        return map;
    }
}

/// <summary>What is there before anybody has done anything.</summary>
public sealed class ProgressByQuestsConfigTest : DataAsset
{
    [Authored] private List<IEventProgressTrigger> _firstStartGameQuestTriggers = [];

    public IReadOnlyList<IEventProgressTrigger> FirstStartGameQuestTriggers => _firstStartGameQuestTriggers;
}
