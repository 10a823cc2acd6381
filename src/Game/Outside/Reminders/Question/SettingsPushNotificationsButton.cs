using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Notifications;
using R3;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>The settings' switch of reminders. Its row is there only where they can come.</summary>
public sealed class SettingsPushNotificationsButton : FrameworkBehaviour<PushNotificationsPermissionFlow>
{
    [Inject] private PushNotificationsPermissionFlow _flow = null!;
    [Inject] private INativeNotificationsPermissionService _permissionService = null!;
    [Inject] private IPushNotificationsCategoriesConfig _categories = null!;

    [Authored] private SceneObject _row = null!;

    public bool IsOn => _row.IsActive && _permissionService.IsPermissionGranted();

    /// <summary>How often the switch was changed.</summary>
    public int PressCount { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        _row.SetActive(_permissionService.IsPossible && _categories.IsEnabled);
        var toggle = SceneObject.RequireComponent<Toggle>();
        toggle.SetWithoutNotice(_permissionService.IsPermissionGranted());
        toggle.Changed += isOn =>
        {
            PressCount++;
            _flow.Set(isOn);
        };
        _flow.PermissionStateSynced.Subscribe(toggle.SetWithoutNotice).AddTo(this);
    }
}
