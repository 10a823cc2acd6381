namespace Orvat.DeveVudodad.Ads;

public interface IAdPlacementsRolloutSave
{
    /// <summary>Whether the server last said that this player gets the ad placements.</summary>
    bool IsEnabled { get; set; }
}
