using Orvat.DeveVudodad.Tokens;
using R3;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Lets labels count down to the next ad.</summary>
public class RewardedAdCycleTimerAdapter : IDisposable
{
    private readonly IRewardedAdCycle _cycle;
    private readonly ReactiveProperty<bool> _canView = new();
    private readonly ShownTimer _cycleTimer = new();
    private readonly ShownTimer _cooldownTimer = new();
    private GameTimer? _ticks;

    protected RewardedAdCycleTimerAdapter(IRewardedAdCycle cycle)
    {
        _cycle = cycle;
        cycle.OnCycleReset += Start;
        cycle.OnStateChanged += Start;
    }

    /// <summary>Whether there is an ad left today, if perhaps not yet.</summary>
    public ReadOnlyReactiveProperty<bool> CanView => _canView;

    /// <summary>Until the next day.</summary>
    public ITimer CycleTimer => _cycleTimer;

    /// <summary>Until the next ad of today.</summary>
    public ITimer CooldownTimer => _cooldownTimer;

    public void Start()
    {
        _ticks?.Dispose();
        _ticks = GameTimer.Every(1, Tick, GameTime.Unscaled);
        Tick();
    }

    public void Dispose()
    {
        _cycle.OnCycleReset -= Start;
        _cycle.OnStateChanged -= Start;
        _ticks?.Dispose();
    }

    private void Tick()
    {
        _cycle.RefreshCycleIfNeeded();
        _canView.Value = _cycle.CanViewInCurrentCycle();
        _cycleTimer.Show(_cycle.GetTimeUntilNextCycle());
        _cooldownTimer.Show(_cycle.GetTimeUntilCooldownEnd() ?? TimeSpan.Zero);
    }
}
