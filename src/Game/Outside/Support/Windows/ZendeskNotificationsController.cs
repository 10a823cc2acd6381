using Engine.Reactive;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Shows on a button how many answers wait behind it.</summary>
public sealed class ZendeskNotificationsController : FrameworkBehaviour<IZendeskModule>
{
    [Inject] private IZendeskModule _module = null!;

    [Authored] private NotificationsCounter _badge = null!;

    protected override void OnStart()
    {
        _badge.Initialize();
        _module.RequestUpdatesCount.Subscribe(Show).AddTo(this);
    }

    private void Show(int count)
    {
        if (count > 0 || _badge.State != NotificationState.Hide)
            _badge.UpdateView(count > 0 ? NotificationState.Default : NotificationState.Hide, count);
    }
}
