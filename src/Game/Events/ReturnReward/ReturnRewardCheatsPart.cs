using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.ReturnReward.Impl;

/// <summary>Spares testers the days of absence.</summary>
public sealed class ReturnRewardCheatsPart : BaseCheatsPartGeneric<ReturnRewardModule>
{
    [Cheat("Set need give reward", "Return Reward")]
    public void DemandReward() => Module.DemandReward();
}
