namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>An element of the HUD that is not there before the settlement can be reached.</summary>
public sealed class SettlementHudObject : Component
{
    [Inject] private SettlementModule _settlement = null!;

    protected override void OnWake() => SceneObject.SetActive(_settlement.IsTriggerLevelCompleted);
}
