using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Calls the player into the bank.</summary>
public sealed class BankCapRedDotHudNotifier : Component
{
    // Levels that are played by themselves have no bank.
    [Inject(Optional = true)] private IBankCapRedDot? _redDot = null;
    [Authored] private NotificationsCounter _notificationsCounter = null!;

    protected override void OnWake() => _notificationsCounter.Initialize();

    protected override void OnEnable()
    {
        _redDot?.IsActiveChanged += UpdateView;
        UpdateView();
    }

    protected override void OnDisable() => _redDot?.IsActiveChanged -= UpdateView;

    private void UpdateView() =>
        _notificationsCounter.UpdateView(_redDot?.IsActive == true ? NotificationState.Important : NotificationState.Hide, 0);
}

/// <summary>Marks an offer that the player hasn't seen before.</summary>
public sealed class BankOfferNewBadgeView : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    [Inject] private IBankCapRedDot _redDot = null!;
    [Authored] private SceneObject _newBadge = null!;

    public void SetData(IDataProvider? dataProvider) =>
        _newBadge.SetActive(dataProvider?.GetData<PurchaseItemRuntimeData>() is { } item && _redDot.ShouldShowNewBadge(item.ActionGuid));
}
