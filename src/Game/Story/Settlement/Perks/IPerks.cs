using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Perks;

/// <summary>Packages of rewards that are given when something is achieved.</summary>
public interface IPerks : IModule
{
    /// <summary>While the player looks at a package, from the moment it was due.</summary>
    ReadOnlyReactiveProperty<bool> IsCompletedPerkWindowActive { get; }

    /// <summary>Whether packages wait to be shown.</summary>
    bool IsCompletedPerksExist { get; }

    /// <summary>Moves that come on top whenever the player goes on with a lost level.</summary>
    int AdditionalSteps { get; }

    bool IsPerkAchieved(int perkId);

    /// <summary>Shows the packages that wait, one after the other.</summary>
    Task ShowCompletedPerksRewards();

    void MarkPerkRewardAsGiven(int perkId);
}

/// <summary>Says what has to be achieved.</summary>
public interface IPerkRequirementData;

public interface IPerkRequirement : IDisposable
{
    /// <summary>Whether it is achieved now.</summary>
    ReadOnlyReactiveProperty<bool> CanComplete { get; }

    void Initialize();

    RequirementViewData GetRequirementViewData();

    /// <summary>Nobody asks any more. May be called more than once.</summary>
    void Complete(string metaData);
}

/// <summary>Says what is given.</summary>
public interface IPerkRewardData
{
    RewardEffectType RewardEffectType { get; }
}

public interface IPerkReward : IDisposable
{
    /// <param name="effectData">How it flies to its counter.</param>
    void Activate(IDataProvider effectData);

    RewardViewData[] GetRewardViewsData();
}

public enum RewardEffectType
{
    Once = 0,

    /// <summary>Takes effect anew at each start of the game.</summary>
    Repeated = 1,
}

/// <summary>How a requirement is shown.</summary>
public sealed record RequirementViewData(int Value = 0, Sprite? Icon = null, SceneObject? Template = null);

/// <summary>What a window needs to show and to give a package.</summary>
public readonly record struct PerkRewardsData(int PerkId, IReadOnlyList<IPerkReward> Rewards);
