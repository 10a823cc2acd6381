using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.ContentScaling;

/// <summary>How many levels each goal takes, in one variant. They add up to the player's level number, so a goal that players have keeps its count.</summary>
public sealed class ContentScalingConfig : DataAsset, IAfterLoading
{
    [Authored] private int _startLevel = 0;
    [Authored] private List<StageItem> _stagesByGoal = [];

    private readonly Dictionary<(int QuestId, int GoalId), int> _stages = [];

    /// <summary>The variant counts as enabled for players above it.</summary>
    public int StartLevel => _startLevel;

    public bool TryGetStages(int questId, int goalId, out int stagesCount) => _stages.TryGetValue((questId, goalId), out stagesCount);

    public void AfterLoading()
    {
        _stages.Clear();
        foreach (var item in _stagesByGoal)
            _stages.TryAdd((item.QuestId, item.GoalId), item.StagesCount);
    }

    public sealed class StageItem
    {
        [Authored] private QuestId _questId = default;
        [Authored] private int _goalId = 0;
        [Authored] private int _stagesCount = 1;

        public int QuestId => (int)_questId;

        public int GoalId => _goalId;

        public int StagesCount => _stagesCount;
    }
}

public interface IContentScalingResourcesProvider
{
    bool TryGetConfigReference(string? key, [NotNullWhen(true)] out IAssetReference<ContentScalingConfig>? configReference);
}

/// <summary>The variants by name.</summary>
public sealed class ContentScalingResourcesProvider : DataAsset, IContentScalingResourcesProvider
{
    [Authored] private List<ConfigByKeyEntry> _configs = [];

    public IReadOnlyList<ConfigByKeyEntry> Configs => _configs;

    /// <summary>Those that have a name and lead to something.</summary>
    public IEnumerable<(string Key, IAssetReference<ContentScalingConfig> Config)> GetAllConfigEntries() =>
        from entry in _configs where !string.IsNullOrWhiteSpace(entry.Key) && entry.Config.AssetId.Length > 0 select (entry.Key, entry.Config);

    public bool TryGetConfigReference(string? key, [NotNullWhen(true)] out IAssetReference<ContentScalingConfig>? configReference)
    {
        configReference = string.IsNullOrWhiteSpace(key)
            ? null
            : _configs.Find(entry => key.Equals(entry.Key, StringComparison.OrdinalIgnoreCase))?.Config;
        return configReference is { AssetId.Length: > 0 };
    }

    public sealed class ConfigByKeyEntry
    {
        [Authored] private string _key = "";
        [Authored] private AssetReference<ContentScalingConfig> _config = new();

        public string Key => _key;

        public IAssetReference<ContentScalingConfig> Config => _config;
    }
}
