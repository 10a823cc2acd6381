using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>
/// An event or offer that runs for a while. It goes on from where it was after a restart, and its time passes while the game is closed. What it
/// does is up to the kinds that derive from it; each is bound by <see cref="LiveOpsDiContainerExtensions.BindLiveOpsAction"/>.
/// </summary>
public abstract partial class BaseLiveOpsAction
{
    public const string ACTION_RESULT_NONE = "none";
    public const string ACTION_RESULT_ACTIVATE = "activate";
    public const string ACTION_RESULT_PAYMENT = "payment";
    public const string ONBOARDING_ACTION_SUFFIX = "_new_installs";

    private const int SecondsInMinute = 60;
    private const int SecondsInDay = 24 * 60 * 60;

    private readonly LiveOpsActionServices _services;
    private readonly LiveOpsActionData _actionData;
    private readonly BaseLiveOpsActionState _baseState;
    private readonly bool _isInstantiatedFromSave;
    private readonly bool _isStateDeserializationOnInitializationFailed;
    private bool _isFinishing;

    protected BaseLiveOpsAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services)
    {
        _services = services;
        _actionData = launchData.ActionData;
        EndDateTicks = launchData.EndDateTicks;
        IsOnboardingStart = launchData.IsOnboardingStart;
        _isInstantiatedFromSave = !string.IsNullOrEmpty(launchData.ActionBaseStateJson);
        _isStateDeserializationOnInitializationFailed = !TryDeserializeState(launchData.ActionBaseStateJson, out _baseState) && _isInstantiatedFromSave;
        if (_isStateDeserializationOnInitializationFailed)
            Log.Exception(new JsonException(
                $"#BaseLiveOpsAction#Unable to Deserialize BaseState for action \"{ActionId}\" from Json:\n\"{launchData.ActionBaseStateJson}\"\nBaseState set as default"));
        Timer = new Tokens.Timer { OnClockTurned = OnClockTurned };
        services.Purchases.OnRequestPurchase += OnRequestPurchase;
        services.Purchases.OnPurchase += OnPurchase;
        if (launchData.WasStartedInPast && !_baseState.WasTimerStartedFirstTime)
            SetTimerFirstStartDate(launchData.StartDateTicks);
    }

    /// <summary>Told once.</summary>
    public event Action<BaseLiveOpsAction>? OnActionFinish;

    public event Action<BaseLiveOpsAction>? OnActionTimerFinished;

    public string ActionId => _actionData.ActionId;

    public string ActionType => _actionData.ActionType;

    public string[] Groups => _actionData.Groups;

    public int ShowPriority => _actionData.ShowPriority;

    public int HudPriority => _actionData.HudPriority;

    public ActionHudLocation HudLocation => _actionData.HudLocation;

    public bool IsEvent => _actionData.IsEvent;

    public virtual int ColdStartPriority => _actionData.ColdStartPriority;

    /// <summary>Stands for the action wherever all running ones are told in one line.</summary>
    public abstract string AnalyticsShortName { get; }

    public bool IsOnboardingStart { get; }

    public ITimer Timer { get; }

    /// <summary>This run of the action.</summary>
    public string Guid => _baseState.Guid;

    public bool IsTimerFinished => _baseState.IsTimerFinished;

    public bool IsFinished => _baseState.IsFinished;

    /// <summary>When the countdown began, in UTC; 0 until then.</summary>
    public long TimerStartDateTicks => _baseState.TimerStartDateTicks;

    /// <summary>
    /// When its time is over, in UTC; 0 until the countdown begins. It is reckoned once: the end of a day or month is another moment where the player travels to.
    /// </summary>
    public long EndDateTicks { get; private set; }

    /// <summary>What the player's clock showed when the start became known.</summary>
    public long TimerFirstDisplayDateTicks => _baseState.TimerFirstDisplayDateTicks;

    public bool WasHudShowedFirstTime => _baseState.WasHudShowedFirstTime;

    public bool WasWindowShowedFirstTime => _baseState.WasWindowShowedFirstTime;

    public bool IsFinishTimePassed => _baseState.WasTimerStartedFirstTime && GetDurationSeconds() < 1;

    /// <summary>For a day already: whoever wanted to see its end has had the chance, and what is due next must not wait for them.</summary>
    public bool IsLongOver => IsTimerFinished && _baseState.WasTimerStartedFirstTime && GetDurationSeconds() < -SecondsInDay;

    /// <summary>Not while a window is open, which may be its own, nor as long as the player may still come and play what is left.</summary>
    public virtual bool CanFinishUnseen => ViewStack.CurrentGuiItem.CurrentValue is null && (!HasTokensToPlay || IsLongOver);

    public int GetFullDurationSeconds => EndDateTicks > 0
        ? (int)((EndDateTicks - TimerStartDateTicks) / TimeSpan.TicksPerSecond)
        : GetDurationInMinutes(Device.ToLocal(TimerStartDateTicks).Ticks) * SecondsInMinute;

    public bool NeedShowNewActionWindow => NeedShowWindowOnFirstStart && !_baseState.WasWindowShowedFirstTime;

    public virtual bool NeedExtraShowWindow { get; set; }

    public virtual bool IsExtraShowAfterM3Possible => false;

    public virtual bool IsExtraShowAllowedOnLevelStart => true;

    public virtual string ExtraShowTargetType => "";

    /// <summary>Whether the player may be reminded of it after a start.</summary>
    public virtual bool CanBeShowForRemainder => false;

    /// <summary>Its window opened by itself when it began, and once more before its end. Whoever has closed it twice has made up their mind.</summary>
    public bool IsReminderDue => CanBeShowForRemainder && IsNearItsEnd && !_baseState.WasReminded;

    /// <summary>Its last window lets the player use them up, which is worth more than what becomes of them otherwise.</summary>
    public virtual bool HasTokensToPlay => false;

    /// <summary>It ended without anything won or bought, so that it does no harm if it comes once more.</summary>
    public virtual bool IsUnsold => false;

    public virtual bool ShouldShowHudView => true;

    /// <summary>It remembers what its end has paid, so that it can go on when only a wrong clock has ended it.</summary>
    public virtual bool CanGoOn => false;

    /// <summary>Whether its end comes with its time, and not later.</summary>
    public virtual bool NeedFinishByTimer { get; set; } = true;

    protected LiveOpsResourcesProvider LiveOpsResourcesProvider => _services.Resources;

    protected IViewStack ViewStack => _services.ViewStack;

    protected SignalBus SignalBus => _services.SignalBus;

    protected IInAppPurchasesModule Purchases => _services.Purchases;

    protected virtual bool IsNearItsEnd => GetDurationSeconds() <= SecondsInDay && GetFullDurationSeconds > SecondsInDay;

    /// <summary>Whether its window opens by itself, once.</summary>
    protected virtual bool NeedShowWindowOnFirstStart => false;

    protected virtual bool NeedStartTimerOnFirstWindowShow => true;

    protected virtual bool NeedStartTimerFirstTimeImmediate => false;

    public void Start()
    {
        try
        {
            Begin();
        }
        catch
        {
            // Nobody knows of it from now on, so it must not end and pay.
            Release();
            throw;
        }
        SignalBus.Fire(new OnTechActionStartSignal(
            ActionType, GetCalendarActionName(), Guid, !_isInstantiatedFromSave, _isStateDeserializationOnInitializationFailed));
        SignalBus.Fire(new OnActionStartSignal(
            GetCalendarActionName(), ActionType, Guid, _isStateDeserializationOnInitializationFailed ? "failed" : "success"));
    }

    public void Finish()
    {
        // A contest asks for its last board while it ends, and may find there that it is over.
        if (IsFinished || _isFinishing)
            return;
        _isFinishing = true;
        try
        {
            Release();
            OnFinish();
            _baseState.IsFinished = true;
        }
        finally
        {
            _isFinishing = false;
        }
        OnActionFinish?.Invoke(this);
        SignalBus.Fire(new OnTechActionFinishSignal(ActionType, GetCalendarActionName(), Guid, _baseState.IsActionSuccess));
        SignalBus.Fire(new OnActionFinishSignal(GetCalendarActionName(), ActionType, Guid, _baseState.Result));
    }

    /// <summary>Ends it without the player. They are paid what they are owed, and told later.</summary>
    public virtual void FinishUnseen() => Finish();

    /// <summary>May be called again.</summary>
    public void StartTimer()
    {
        if (!_baseState.WasTimerStartedFirstTime)
            SetTimerFirstStartDate(Device.UtcNow.Ticks);
        // A day lasts to its midnight, also when clocks are moved in it.
        if (EndDateTicks == 0)
            EndDateTicks = Device.ToUtc(Device.ToLocal(TimerStartDateTicks).AddSeconds(GetFullDurationSeconds)).Ticks;
        Timer.OnComplete -= OnTimerFinished;
        Timer.OnComplete += OnTimerFinished;
        Timer.StartForSeconds(GetDurationSeconds());
        OnTimerStarted();
    }

    /// <summary>A clock that is put back while the action runs makes it no longer than it would be after a restart.</summary>
    public void FollowClock()
    {
        FollowEarlyClock(Device.UtcNow.Ticks);
        if (Timer.CurrentValue.TotalSeconds > Math.Max(GetDurationSeconds(), 0) + SecondsInDay)
            StartTimer();
    }

    /// <summary>What is left, or the whole length before the countdown. Not above 0 when time is up. A clock that shows a time before the start ends nothing.</summary>
    public int GetDurationSeconds()
    {
        var now = Device.UtcNow.Ticks;
        if (!_baseState.WasTimerStartedFirstTime)
            return GetDurationInMinutes(Device.ToLocal(now).Ticks) * SecondsInMinute;
        var start = now < TimerStartDateTicks && _baseState.EarlyClockDateTicks > 0 ? _baseState.EarlyClockDateTicks : TimerStartDateTicks;
        return GetFullDurationSeconds - (int)(Math.Max(now - start, 0) / TimeSpan.TicksPerSecond);
    }

    public virtual void OnTimerFinished()
    {
        _baseState.IsTimerFinished = true;
        OnActionTimerFinished?.Invoke(this);
        // Nobody has seen what is over before it was announced, so there is nothing to show any more.
        if (NeedFinishByTimer || NeedShowNewActionWindow)
            Finish();
    }

    /// <summary>It has had its last show, and only waits to be asked.</summary>
    public virtual bool HasPendingFinishAfterExtraShow => false;

    /// <summary>Ends an event that only waited for its last show; false when there was none to wait for.</summary>
    public virtual bool TryCompletePendingFinishAfterExtraShow() => false;

    public virtual void OnBeforeShowHud()
    {
    }

    public virtual void OnShowHud() => _baseState.WasHudShowedFirstTime = true;

    /// <summary>The player did what the action asks for.</summary>
    public void TrySetActivateActionResult()
    {
        if (_baseState.Result != ACTION_RESULT_PAYMENT)
            _baseState.Result = ACTION_RESULT_ACTIVATE;
    }

    public void OnReminderShown() => _baseState.WasReminded = true;

    public void OnWindowShowFirstTime() => _baseState.WasWindowShowedFirstTime = true;

    /// <summary>Until the window is done.</summary>
    public virtual async Task ShowWindowAsync(
        OfferWindowAnalyticsData analyticsData, bool needWaitForViewStackRelease, bool hidePreviousView, LayersId layersId)
    {
        if (GetWindow() is not { } window)
        {
            Log.Exception(new KeyNotFoundException($"#Action Error# The action \"{ActionId}\" has no window"));
            return;
        }
        if (!_baseState.WasWindowShowedFirstTime)
        {
            if (NeedStartTimerOnFirstWindowShow)
                StartTimer();
            OnWindowShowFirstTime();
        }
        if (needWaitForViewStackRelease)
        {
            await ViewStack.WaitForStackRelease();
            // Its end may have come meanwhile.
            if (IsFinished)
                return;
        }
        await ViewStack.ShowModalView(new ViewData(window, layersId, GetWindowData(analyticsData)), hidePreviousView);
    }

    /// <summary>Until the window is done.</summary>
    /// <param name="startWindow">It told what the action is about. It hides as soon as it is covered, so that it is not seen again.</param>
    public async Task ShowMainWindowAsync(SceneObject startWindow, OfferWindowAnalyticsData analyticsData)
    {
        var showing = ShowWindowAsync(analyticsData, needWaitForViewStackRelease: false, hidePreviousView: false, LayersId.Main);
        await Wait.Until(() => showing.IsCompleted
            || ViewStack.CurrentGuiItem.CurrentValue is { State.CurrentValue: ViewState.Visible } main && main.Instance != startWindow);
        startWindow.OrNone()?.GetComponent<IView>()?.Hide();
        await showing;
    }

    /// <summary>Where the player stands in it, for the events of its windows.</summary>
    public virtual string GetAnalyticsContext() => "";

    /// <summary>Its icon, if it has one.</summary>
    public virtual IAssetReference<SceneObject>? GetHudView() =>
        LiveOpsResourcesProvider.TryGetHudViewByActionId(ActionId, out var hudView) ? hudView : null;

    /// <summary>What the level's start window shows of it, if anything.</summary>
    public virtual IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => null;

    public LiveOpsActionLaunchData GetSaveData() => new()
    {
        ActionData = _actionData,
        ActionBaseStateJson = RecordJson.Write(_baseState),
        ActionStateJson = GetSaveSateJson(),
        WasStartedInPast = _baseState.WasTimerStartedFirstTime,
        StartDateTicks = TimerStartDateTicks,
        EndDateTicks = EndDateTicks,
        IsOnboardingStart = IsOnboardingStart,
    };

    /// <summary>What this kind of action remembers; its constructor gets it back.</summary>
    protected abstract string GetSaveSateJson();

    protected virtual IDataProvider GetWindowData(OfferWindowAnalyticsData analyticsData) => new DataProvider(this, analyticsData);

    protected virtual IAssetReference<SceneObject>? GetWindow() =>
        LiveOpsResourcesProvider.TryGetActionWindowById(ActionId, out var window) ? window : null;

    /// <summary>Its whole length, if it begins at that local time. The calendar's, unless the action has one of its own.</summary>
    protected virtual int GetDurationInMinutes(long launchLocalTicks) => _actionData.GetDurationInMinutes(launchLocalTicks);

    protected virtual void OnStart()
    {
    }

    protected virtual void OnTimerStarted()
    {
    }

    protected virtual void OnFinish()
    {
    }

    /// <summary>A text that can't be read gives a new state.</summary>
    protected static bool TryDeserializeState<T>(string? json, out T state) where T : class, new()
    {
        var isRead = RecordJson.TryRead<T>(json ?? "", out var saved);
        state = saved ?? new T();
        return isRead;
    }

    /// <summary>This run among all runs.</summary>
    public virtual string GetCalendarActionName()
    {
        var start = new DateTime(TimerStartDateTicks);
        return ActionId + (IsOnboardingStart ? ONBOARDING_ACTION_SUFFIX : $"_{start.Day:D2}_{start.Month:D2}_{start.Year}");
    }

    private void Begin()
    {
        _baseState.IsFinished = false;
        FollowEarlyClock(Device.UtcNow.Ticks);
        if (NeedStartTimerFirstTimeImmediate || _baseState.WasTimerStartedFirstTime
            || NeedStartTimerOnFirstWindowShow && _baseState.WasWindowShowedFirstTime)
            StartTimer();
        _baseState.IsTimerFinished = IsFinishTimePassed;
        SetUpPurchases();
        OnStart();
    }

    /// <summary>A countdown that began by a clock that was behind ends nothing when that is put right.</summary>
    private void OnClockTurned()
    {
        FollowEarlyClock(Device.UtcNow.Ticks);
        if (!IsFinishTimePassed)
            StartTimer();
    }

    private void FollowEarlyClock(long now)
    {
        if (now >= TimerStartDateTicks)
            _baseState.EarlyClockDateTicks = 0;
        else if (_baseState.EarlyClockDateTicks == 0 || now < _baseState.EarlyClockDateTicks)
            _baseState.EarlyClockDateTicks = now;
    }

    private void Release()
    {
        Timer.OnComplete -= OnTimerFinished;
        _services.Purchases.OnRequestPurchase -= OnRequestPurchase;
        _services.Purchases.OnPurchase -= OnPurchase;
    }

    private void SetTimerFirstStartDate(long ticks)
    {
        _baseState.WasTimerStartedFirstTime = true;
        _baseState.TimerStartDateTicks = ticks;
        _baseState.TimerFirstDisplayDateTicks = Device.Now.DateTime.Ticks;
    }
}

/// <summary>What every action needs.</summary>
public sealed record LiveOpsActionServices(
    IViewStack ViewStack, LiveOpsResourcesProvider Resources, SignalBus SignalBus, IInAppPurchasesModule Purchases, InAppPurchasesResourcesProvider Shops);
