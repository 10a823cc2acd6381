using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Perks.Impl;

public interface IPerkSavesPart : ISavesPart
{
    /// <summary>The saved record itself. A perk that has none gets one.</summary>
    IPerkSavesData GetPerkSavesData(int perkId);
}

public interface IPerkSavesData
{
    bool IsAchieved { get; set; }

    bool IsRewardGiven { get; set; }
}
