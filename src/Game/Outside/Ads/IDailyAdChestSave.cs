/*
 * Extends the saved cycle of watched ads with a tutorial flag.
 */
namespace Orvat.DeveVudodad.Ads;

public interface IDailyAdChestSave : IRewardedAdCycleSave
{
    bool WasTutorialShown { get; set; }
}
