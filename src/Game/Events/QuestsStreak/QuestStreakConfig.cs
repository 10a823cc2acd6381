using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.QuestsStreak.Impl;

/// <summary>What a goal without a lost level may be worth.</summary>
public sealed record QuestStreakConfig
{
    public bool IsQuestStreakLogicEnabled { get; init; }

    /// <summary>The number of the level with which it begins.</summary>
    public int StartedLevel { get; init; }

    public List<RewardsVariantsByLevelsCount> RewardsVariantsByLevelsCount { get; init; } = [];

    public List<QuestStreakReward> Rewards { get; init; } = [];
}

/// <summary>The rewards among which is drawn for goals of so many levels.</summary>
public sealed record RewardsVariantsByLevelsCount
{
    public List<int> LevelsCount { get; init; } = [];

    public List<int> RewardsVariants { get; init; } = [];
}

public sealed record QuestStreakReward
{
    public int RewardId { get; init; }

    /// <summary>Its weight in a draw, and how much that grows each time another one is drawn.</summary>
    public float DropRate { get; init; }

    public TokenAmountById? Token { get; init; }
}

/// <summary>The balances by the name of the variant.</summary>
public sealed class QuestStreakConfigProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<QuestStreakConfig>> _questStreakConfigs = [];

    public IReadOnlyDictionary<string, DocumentReference<QuestStreakConfig>> Configs => _questStreakConfigs;
}

public sealed class QuestStreakDataProvider : DataAsset
{
    [Authored] private AssetReference<QuestStreakConfigProvider> _configProvider = new();
    [Authored] private AssetReference<SceneObject> _arrowTarget = new();
    [Authored] private AssetReference<SceneObject> _reward = new();
    [Authored] private AssetReference<SceneObject> _flyingReward = new();

    public IAssetReference<QuestStreakConfigProvider> ConfigProvider => _configProvider;

    /// <summary>Has an <see cref="ArrowTargetTimeLineView"/>.</summary>
    public IAssetReference<SceneObject> ArrowTarget => _arrowTarget;

    public IAssetReference<SceneObject> Reward => _reward;

    public IAssetReference<SceneObject> FlyingReward => _flyingReward;

    public CutsceneDataStruct TutorialReference { get; set; } = new();
}

/// <summary>A reward that was paid and has yet to be seen.</summary>
public sealed record QuestStreakRewardData(ITransaction Transaction, TokenAmountById TokenAmountById);
