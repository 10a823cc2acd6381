using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Counts the lives, and the time until the next one or the end of unlimited lives.</summary>
public class LifeCounter : TokenCounter
{
    [Inject] private TokensModule _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _txtTimer = null!;
    [Authored] private SceneObject _goUnlimitedIcon = null!;
    [Authored] private SceneObject _number = null!;

    /// <summary>Comes here when time without end is given.</summary>
    [Authored] private SceneObject? _flyingUnlimited = null;
    [Authored] private SceneObject? _buyButton = null;
    [Authored] private SceneObject? _okButton = null;
    [Authored] private Text? _textDescription = null;
    [Authored] private string _fullLifeDescription = "";
    [Authored] private string _halfLifeDescription = "";
    [Authored] private string _unlimLifeDescription = "";

    /// <summary>Takes the timer's place while no life is missing; may be none.</summary>
    [Authored, LocalizationKey] private string _fullLocalizationKey = "full_life";

    private ITimer _timer = null!;
    private ITimer _unlimitedTimer = null!;
    private int _landingMinutes;
    private bool _isReady;

    public bool IsUnlimited => UnlimitedLeft > TimeSpan.Zero;

    protected bool IsFull => Token.Amount.CurrentValue >= ((ILimited)Token).Max;

    /// <summary>Minutes that a window still holds out to the player don't count here before they are taken, and have come.</summary>
    private TimeSpan UnlimitedLeft => _unlimitedTimer.CurrentValue
        - TimeSpan.FromMinutes(_landingMinutes + _tokens.GetCurrentTransactionsForToken((int)TokenId.LivesUnlimited).Sum(gift => gift.Value));

    protected override void OnWake()
    {
        base.OnWake();
        var unlimited = _tokens.GetTokenById((int)TokenId.LivesUnlimited);
        _timer = (Token as IRecoverable)?.Timer ?? throw new InvalidOperationException($"#LifeCounter#[{Token.Id}] isn't recovery token");
        _unlimitedTimer = (unlimited as IHavingTimer)?.Timer
            ?? throw new InvalidOperationException($"#LifeCounter#[{(int)TokenId.LivesUnlimited}] isn't TokenWithTimer token");
        _isReady = true;
        _timer.OnTick += ShowTime;
        _unlimitedTimer.OnTick += ShowTime;
        unlimited!.Amount.Subscribe(_ => UpdateWindowState()).AddTo(this);
        _tokens.GetTokenCounterMediator((int)TokenId.LivesUnlimited).OnValueUpdated += OnUnlimitedCarriedOut;
        _localization.CurrentLanguageId.Skip(1).Subscribe(_ => UpdateWindowState()).AddTo(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (_isReady)
            UpdateWindowState();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!_isReady)
            return;
        _timer.OnTick -= ShowTime;
        _unlimitedTimer.OnTick -= ShowTime;
        _tokens.GetTokenCounterMediator((int)TokenId.LivesUnlimited).OnValueUpdated -= OnUnlimitedCarriedOut;
    }

    /// <summary>Lives also come back without a transaction.</summary>
    protected override void OnTokenAmountUpdate(int value)
    {
        SetVisualAmount(ShownAmount);
        if (_isReady)
            UpdateWindowState();
    }

    protected virtual void UpdateWindowState()
    {
        var isComplete = IsFull || IsUnlimited;
        _goUnlimitedIcon.SetActive(IsUnlimited);
        _number.SetActive(!IsUnlimited);
        _buyButton?.SetActive(!isComplete);
        _okButton?.SetActive(isComplete);
        if (_textDescription is not null)
            _textDescription.Value = _localization.GetText(IsUnlimited ? _unlimLifeDescription : IsFull ? _fullLifeDescription : _halfLifeDescription);
        ShowTime(default);
    }

    private void OnUnlimitedCarriedOut(int minutes, IDataProvider? dataProvider)
    {
        _landingMinutes += minutes;
        if (IsRunning && dataProvider?.GetData<Transform>() is { } gift)
            MoveItem(_flyingUnlimited, 0, gift, Land).Forget();
        else
            Land();

        void Land()
        {
            _landingMinutes -= minutes;
            UpdateWindowState();
            dataProvider?.GetData<OnTransactionCompletedCallback>()?.Invoke();
        }
    }

    private void ShowTime(TimeSpan left) => _txtTimer.Value =
        IsFull && !IsUnlimited ? _fullLocalizationKey.Length == 0 ? "" : _localization.GetText(_fullLocalizationKey)
        : _localization.FormatCountdown(IsUnlimited ? UnlimitedLeft : _timer.CurrentValue);
}

/// <summary>Has a plus while more lives can be had.</summary>
public sealed class LifeCounterHud : LifeCounter
{
    // The object around the picture goes where nothing can be touched.
    [Authored] private Image _plusIcon = null!;

    /// <summary>Hours and minutes need the room of the plus.</summary>
    [Authored] private RectTransform _time = null!;
    [Authored] private float _plusWidth = 0;

    private float? _timeEnd;

    protected override void UpdateWindowState()
    {
        base.UpdateWindowState();
        _plusIcon.Enabled = !IsUnlimited && !IsFull;
        _timeEnd ??= _time.OffsetMax.X;
        _time.OffsetMax = _time.OffsetMax with { X = _timeEnd.Value + (IsUnlimited ? _plusWidth : 0) };
    }
}
