namespace Orvat.DeveVudodad.Ads;

public interface IBankAdSave : IRewardedAdCycleSave
{
    /// <summary>The token on offer. Nothing is while this or the amount is 0.</summary>
    int CachedRewardId { get; set; }

    int CachedRewardAmount { get; set; }
}
