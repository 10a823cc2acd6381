namespace Orvat.DeveVudodad.Ads;

/// <summary>The ads watched for a reward on one day. Ticks are in UTC, 0 is never.</summary>
public interface IRewardedAdCycleSave
{
    int ViewsCount { get; set; }

    long LastViewTicks { get; set; }

    /// <summary>The beginning of the day.</summary>
    long CycleStartTicks { get; set; }

    long CooldownStartTicks { get; set; }
}

public interface IBankAdSave : IRewardedAdCycleSave
{
    /// <summary>The token on offer. Nothing is while this or the amount is 0.</summary>
    int CachedRewardId { get; set; }

    int CachedRewardAmount { get; set; }
}

public interface IBankAdSaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IBankAdSave GetBankAdSave();
}

public interface IDailyAdChestSave : IRewardedAdCycleSave
{
    bool WasTutorialShown { get; set; }
}

public interface IDailyAdChestSaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IDailyAdChestSave GetDailyAdChestSave();
}

/// <summary>The ads watched on one day to double a level's reward.</summary>
public interface IClaimX2Save
{
    int ViewsCount { get; set; }

    /// <summary>The beginning of the day in UTC, 0 before the first.</summary>
    long CycleStartTicks { get; set; }
}

public interface IClaimX2SaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IClaimX2Save GetClaimX2Save();
}

public interface IAdPlacementsRolloutSave
{
    /// <summary>Whether the server last said that this player gets the ad placements.</summary>
    bool IsEnabled { get; set; }
}
