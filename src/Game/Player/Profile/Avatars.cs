using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>The catalogues, by what their avatars are earned with.</summary>
public enum AvatarType
{
    Levels = 0,
    Quests = 1,
    WeeklyTournament = 2,
    DailyTournament = 3,
    Special = 4,
}

/// <summary>One page of avatars, in the order in which they are shown.</summary>
public sealed class AvatarsResourcesProvider : DataAsset
{
    [Authored] private List<AvatarData> _avatars = [];

    public IReadOnlyList<AvatarData> Avatars => _avatars;
}

/// <summary>A picture that the player may have.</summary>
public sealed record AvatarData
{
    /// <summary>A whole number as text. Saves have it, and others see it: none is ever used again.</summary>
    public string AvatarId { get; init; } = "";

    public AssetReference<SceneObject> AvatarReference { get; init; } = new();

    /// <summary>For one's own page, where it has room.</summary>
    public AssetReference<SceneObject> BigAvatarReference { get; init; } = new();

    public AvatarsRarity Rarity { get; init; }

    public AvatarUnlockCondition Condition { get; init; } = new();
}

/// <summary>The shelf of its page on which an avatar stands.</summary>
public enum AvatarsRarity
{
    Common = 0,
    Rare = 10,
    Legendary = 20,
}

/// <summary>How an avatar is earned. Each type reads its own members.</summary>
public sealed record AvatarUnlockCondition
{
    public const string AnyPurchase = "any";

    public AvatarUnlockConditionType Type { get; init; }

    public int Value { get; init; }

    public QuestId QuestId { get; init; }

    /// <summary>The goal of the quest that is enough; none for the whole quest.</summary>
    public int GoalId { get; init; } = -1;

    /// <summary>"any" or a part of the bought item's id, a kind of tournament, or the key of an event's name.</summary>
    public string StringValue { get; init; } = "";

    /// <summary>What the player is told where the type has no words of its own; for a purchase the name of the offer.</summary>
    public string CustomLocalizationKey { get; init; } = "";
}

public enum AvatarUnlockConditionType
{
    WinLevels = 0,
    FirstTryWinLevels = 1,
    QuestComplete = 2,
    FirstTryGoals = 3,
    ScoreInWeeklyTournaments = 4,
    WinsInWeeklyTournaments = 5,
    ScoreInDailyTournaments = 6,
    WinsInDailyTournaments = 7,
    FirstPurchase = 8,
    FirstFinishTournament = 9,
    OpenInFuture = 10,
    CompletedQuests = 11,
    MergeMilestone = 12,
    MergeComplete = 13,
    SettlementLevel = 14,
    EventRewards = 15,
}
