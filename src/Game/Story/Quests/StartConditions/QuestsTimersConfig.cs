using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Names what the start conditions need, without loading it.</summary>
public sealed class QuestsConditionsResourcesProvider : DataAsset
{
    [Authored] private AssetReference<QuestsTimersConfig> _timersConfigReference = new();

    public IAssetReference<QuestsTimersConfig> TimersConfigReference => _timersConfigReference;
}

/// <summary>The quests that open at a date.</summary>
public sealed class QuestsTimersConfig : DataAsset
{
    [Authored] private List<QuestTimerData> _questsTimersData = [];

    public IReadOnlyList<QuestTimerData> QuestsTimersData => _questsTimersData;
}

/// <summary>By the device's calendar.</summary>
public sealed class QuestTimerData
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
