using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Names what the start conditions need, without loading it.</summary>
public sealed class QuestsConditionsResourcesProvider : DataAsset
{
    [Authored] private AssetReference<QuestTimersConfig> _questTimersConfig = new();

    public IAssetReference<QuestTimersConfig> QuestTimersConfig => _questTimersConfig;
}

/// <summary>The quests that open at a date.</summary>
public sealed class QuestTimersConfig : DataAsset
{
    [Authored] private List<QuestStartTime> _questTimers = [];

    public IReadOnlyList<QuestStartTime> QuestTimers => _questTimers;
}

/// <summary>By the device's calendar.</summary>
public sealed class QuestStartTime
{
    [Authored] private QuestId _questId = default;
    [Authored] private int _year = 1;
    [Authored] private int _month = 1;
    [Authored] private int _day = 1;
    [Authored] private int _hour = 0;
    [Authored] private IQuestGiverIdProvider? _questGiverIdProvider = null;

    public int QuestId => (int)_questId;

    public DateTime StartTime => new(_year, _month, _day, _hour, 0, 0);

    public IQuestGiverIdProvider? QuestGiverIdProvider => _questGiverIdProvider;
}
