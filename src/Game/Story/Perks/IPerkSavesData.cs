/*
 * Stores a perk's achievement and its reward as two separately settable flags.
 */
namespace Orvat.HollinOfUsko.Perks.Impl;

public interface IPerkSavesData
{
    bool IsAchieved { get; set; }

    bool IsRewardGiven { get; set; }
}
