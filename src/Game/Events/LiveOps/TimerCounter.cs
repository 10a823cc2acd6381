/*
 * Writes the time left on an ITimer into a text, and a localized closing text once nothing is
 * left. Init or Reset attaches the timer, but the label stays untouched until StartTimer, because
 * ticks and completion are ignored before that. Completion detaches the timer, raises
 * OnTimerFinished and shows the closing text. A change of language redraws whichever of the two is
 * on display.
 */
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using R3;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>A label that counts down, in the language of the moment.</summary>
public sealed class TimerCounter : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text? _txtTimer = null;
    [Authored] private string _completedLocalKey = "ui_button_battlepass_ended";

    /// <summary>In the last hour.</summary>
    [Authored] private bool _canShowSeconds = false;

    private ITimer? _timer;
    /// <summary>
    /// The closing text as last written. Comparing it with the label tells whether that text is
    /// still on display.
    /// </summary>
    private string? _finishedText;

    public event Action? OnTimerFinished;

    /// <summary>What a clock shows that hasn't begun yet.</summary>
    public TimeSpan TimeBeforeStart { get; set; }

    public int CurrentTimeInSeconds => (int)(_timer?.CurrentValue.TotalSeconds ?? 0);

    public bool IsTimerStarted { get; private set; }

    /// <summary>What it says when time is up.</summary>
    public string CompletedLocalKey
    {
        get => _completedLocalKey;
        set
        {
            _completedLocalKey = value;
            OnTick(_timer?.CurrentValue ?? TimeSpan.Zero);
        }
    }

    /// <summary>May come before the label wakes.</summary>
    public void Init(ITimer timer)
    {
        // Calls the base version alone; the language subscription is made in this class's own
        // OnWake.
        base.OnWake();
        Reset(timer);
    }

    /// <summary>Follows another timer, or none.</summary>
    public void Reset(ITimer? timer)
    {
        // The old timer is let go first, or its ticks would go on overwriting those of the new
        // one.
        if (_timer is not null)
        {
            _timer.OnTick -= OnTick;
            _timer.OnComplete -= OnComplete;
        }
        _timer = timer;
        if (timer is null)
            return;
        timer.OnTick += OnTick;
        timer.OnComplete += OnComplete;
        OnTick(timer.CurrentValue);
    }

    public void StartTimer()
    {
        IsTimerStarted = true;
        OnTick(_timer?.CurrentValue ?? TimeSpan.Zero);
    }

    public void StopTimer() => IsTimerStarted = false;

    public void SetFinished()
    {
        if (_txtTimer is not null)
            _txtTimer.Value = _finishedText = _localization.GetText(_completedLocalKey);
    }

    public void SetInFinishState()
    {
        // Listeners run before the text is written, so a CompletedLocalKey they set is the one
        // shown.
        OnTimerFinished?.Invoke();
        SetFinished();
    }

    protected override void OnWake()
    {
        base.OnWake();
        // A clock that stands doesn't tick.
        _localization.CurrentLanguageId.Skip(1).Subscribe(_ =>
        {
            // After completion there is no timer, so the label is translated only if it still
            // holds the closing text; anything else written there stays.
            if (_timer is not null)
                OnTick(_timer.CurrentValue);
            else if (_txtTimer?.Value == _finishedText)
                SetFinished();
        }).AddTo(this);
    }

    protected override void OnDestroy() => Reset(null);

    private void OnTick(TimeSpan left)
    {
        if (!IsTimerStarted || _txtTimer is null)
            return;
        // A running timer clears the preset time. One that stands, or none, shows TimeBeforeStart
        // instead of its own value: with 2 hours preset the label says 2 hours, with nothing
        // preset the closing text.
        if (_timer is { IsRun: true })
            TimeBeforeStart = default;
        else
            left = TimeBeforeStart;
        if (left > TimeSpan.Zero)
            _txtTimer.Value = _localization.FormatTimeLeft(left, _canShowSeconds);
        else
            SetFinished();
    }

    private void OnComplete()
    {
        if (!IsTimerStarted || _txtTimer is null)
            return;
        // Detached before listeners are called, so a new timer that one of them attaches through
        // Reset is kept.
        Reset(null);
        SetInFinishState();
    }
}
