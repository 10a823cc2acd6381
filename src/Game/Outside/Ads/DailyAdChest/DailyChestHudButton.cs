using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The chest among the icons at home. It is away until there is one to open.</summary>
public sealed class DailyChestHudButton : FrameworkBehaviour<IAdsController>
{
    [Inject(Optional = true)] private DailyChestPresenter? _presenter = null;
    [Inject(Optional = true)] private DailyChestTimerAdapter? _timers = null;
    [Inject(Optional = true)] private IDailyCycle? _cycle = null;

    [Authored] private Button _button = null!;
    [Authored] private NotificationsCounter _badge = null!;

    protected override void OnStart()
    {
        if (_presenter is not { } presenter || _timers is not { } timers || _cycle is not { } cycle)
        {
            SceneObject.SetActive(false);
            return;
        }
        _badge.Initialize();
        _button.Clicked += () => presenter.ShowWindowAsync().Forget();
        timers.CooldownTimer.OnComplete += presenter.UpdateState;
        timers.Start();
        presenter.UpdateState();
        presenter.IsActive.CombineLatest(timers.CanView, (isActive, canView) => isActive && canView).Subscribe(isThere => SceneObject.SetActive(isThere)).AddTo(this);
        presenter.IsPermitted.Subscribe(_ => ShowNews()).AddTo(this);
        cycle.OnCycleReset += ShowNews;
    }

    protected override void OnDestroy()
    {
        if (_timers is not null && _presenter is not null)
            _timers.CooldownTimer.OnComplete -= _presenter.UpdateState;
        _cycle?.OnCycleReset -= ShowNews;
    }

    /// <summary>Who has looked at yesterday's chest and left it closed hasn't seen today's.</summary>
    private void ShowNews() =>
        _badge.UpdateView(_presenter!.IsPermitted.CurrentValue ? NotificationState.Important : NotificationState.Hide, _cycle!.Day);
}
