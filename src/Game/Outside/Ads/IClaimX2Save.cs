namespace Orvat.DeveVudodad.Ads;

/// <summary>The ads watched on one day to double a level's reward.</summary>
public interface IClaimX2Save
{
    int ViewsCount { get; set; }

    /// <summary>The beginning of the day in UTC, 0 before the first.</summary>
    long CycleStartTicks { get; set; }
}
