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
