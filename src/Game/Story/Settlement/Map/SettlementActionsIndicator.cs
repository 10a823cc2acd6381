using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Tells the player that something can be built.</summary>
public sealed class SettlementActionsIndicator : FrameworkBehaviour<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;

    [Authored] private NotificationsCounter _notifications = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _notifications.Initialize();
    }

    protected override void OnEnable() =>
        _notifications.UpdateView(_settlement.IsAbleToUpgradeAnyBuilding ? NotificationState.Important : NotificationState.Hide, 0);
}
