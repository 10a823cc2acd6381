using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Knows which events and offers run.</summary>
public interface ILiveOpsActionLauncher
{
    BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType);

    /// <summary>All that run, the most important first.</summary>
    IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions();
}

/// <summary>For a game in which no events run.</summary>
public sealed class MockLiveOpsActionLauncher : ILiveOpsActionLauncher
{
    public BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType) => null;

    public IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions() => [];
}

public interface ILiveOpsActionsSaver
{
    /// <summary>Puts what the running actions remember into the document.</summary>
    void SyncLiveOpsActionsSave(SaveState saveState);
}

/// <summary>An event that pays something for each won level.</summary>
public interface IActionWithLevelReward
{
    SceneObject LevelRewardIcon { get; }

    int GetLevelRewardAmountByComplexity(LevelComplexity complexity);
}

/// <summary>Tokens that an offer sells together.</summary>
public interface IOfferBundle
{
    string BundleName { get; }

    /// <summary>In dollars.</summary>
    float GetDefaultPrice();

    float GetDiscount();

    /// <summary>The main token of the bundle, if it has one.</summary>
    ITokensShopItemData? GetCrystalData();

    /// <summary>All other tokens.</summary>
    IEnumerable<ITokensShopItemData> GetAddons();

    IStoreData GetStoreData();
}

/// <summary>Where the player came from to an offer's window.</summary>
public sealed record OfferWindowAnalyticsData(string From, string? TargetType = null, string? FromDetails = null);
