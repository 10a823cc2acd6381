using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Merge;

/// <summary>The ladder that merges climb, and the prizes for full shelves.</summary>
public interface IMergeRewards
{
    /// <summary>Told with the face.</summary>
    event Action<string>? OnUnlockAvatar;

    event Action? OnUnlockField;

    int CollectedPoints { get; }

    /// <summary>Paid by merges, and not yet seen by the player. Whoever shows them carries them out.</summary>
    List<ITransaction> Transactions { get; }

    void Init(MergeState state);

    /// <summary>The first above so many points, or the last.</summary>
    MergeRewardsByPoints? GetMilestone(int points);

    bool TryGetRewardByMergedCards(int mergedLevel, out int addedPoints);

    bool IsAvatarMilestoneCompleted();

    /// <summary>Turns the last parcels into something else; null where there is nothing to turn.</summary>
    ITokensShopItemData? ConvertTokens();

    void SetMergeTokensToZero();

    IReadOnlyList<MergeReward> GetCompleteRewards();

    IReadOnlyList<MergeRewardsByPoints> GetMilestones();

    void CarryOutFinalReward();

    int GetCurrentMilestoneIndex();

    int GetMaxPossiblePointsCount();
}

public interface IMergeRewardsCheat
{
    void AddPointsAndGetRewards(int points);
}

/// <summary>Says how a reward looks.</summary>
public interface IMergeProgressRewardFormatter
{
    MergeProgressData Format(MergeRewardsByPoints? milestone);

    Sprite? GetSpiteByReward(MergeReward reward);
}

public sealed record MergeProgressData(MergeMilestoneRewardType Type = default, Sprite? Sprite = null, string Value = "");

/// <summary>Pays parcels for won levels.</summary>
public interface IMergeRewardForLevelGiver : IDisposable
{
    /// <summary>The icon has yet to show the last ones.</summary>
    bool NeedShowReplenishAnimation { get; }

    LevelComplexity LastCompletedLevelComplexity { get; }

    int LastLevelRewardAmount { get; }

    void Init(MergeState state);

    void MarkReplenishAnimationAsShown();

    int GetDefaultTokensToAdd();

    int GetLastAddedTokens();

    void ApplyLevelRewardDoublingBonus();
}

/// <summary>Opens the market's place in the city.</summary>
public interface IMergeAreaTriggerActivator
{
    /// <summary>Whoever is there sees it appear.</summary>
    void ShowArea();
}

/// <summary>Explains the market once, and Barbara when she is first needed.</summary>
public interface IMergeTutorialService
{
    bool IsTutorialInProcess { get; }

    Task ShowMergeTutorial(CancellationToken cancellation);

    /// <summary>For whoever has found the market before the lesson did. It lasts until two things became one, or the window is closed.</summary>
    void BeginAtTable();

    void EndAtTable();

    Task ShowTrashTutorial(CancellationToken cancellation);
}
