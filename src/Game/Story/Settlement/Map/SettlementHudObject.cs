using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>An element of the HUD that is not there before the settlement can be reached.</summary>
public sealed class SettlementHudObject : NamedHudObject
{
    [Inject] private SettlementModule _settlement = null!;

    protected override void OnWake()
    {
        if (_settlement.IsTriggerLevelCompleted)
            base.OnWake();
        else
            StayAway();
    }
}
