/*
 * Runs the onboarding calendar until the player passes enough levels or grows old enough,
 * whichever comes first. Initialize reads the settings, decides whether this player may have it
 * and calls UpdateStatus, which starts the calendar and its two triggers: a level subscription and
 * a timer. Both lead back to UpdateStatus, which drops them once a limit is reached. SetActive
 * makes each switch and keeps the finish date in the save, while the two cheat methods go around
 * the limits.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The first days of a new player, in which other events run than later.</summary>
public sealed class OnboardingCalendar(
    IGameProgressData gameProgressData,
    ISaveStateProvider saveStateProvider,
    OnboardingCalendarConfig config,
    IOnboardingCalendarRemoteConfig remoteConfig) : IOnboardingCalendar, IOnboardingCalendarCheat, IInitializable, IDisposable
{
    private const int CheckIntervalInSeconds = 60;

    private readonly List<IDisposable> _subscriptions = [];
    private OnboardingCalendarSettings _settings = new();

    public bool IsActive { get; private set; }

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    private TimeSpan Age => Device.UtcNow - new DateTime(saveStateProvider.GameProgressSave.FirstStartDateTicks, DateTimeKind.Utc);

    public void Initialize()
    {
        // With the feature off, IsActive stays false and the save is left untouched.
        if (!remoteConfig.IsOnboardingCalendarEnable)
            return;
        _settings = config.OnboardingCalendarSettings.Read() ?? new();
        // Who has played before never gets it.
        if (!Save.WasOnboardingCalendarStarted && gameProgressData.PassedLevels.CurrentValue > 0)
            return;
        // Kept in the save so that a player who passes levels during the calendar isn't shut out
        // by the check above at the next start.
        Save.WasOnboardingCalendarStarted = true;
        UpdateStatus();
    }

    public void Dispose()
    {
        _subscriptions.ForEach(subscription => subscription.Dispose());
        _subscriptions.Clear();
    }

    /// <summary>
    /// The triggers go first, or the next level or timer tick could end what was forced on. The
    /// limits count again at the next Initialize.
    /// </summary>
    public void ActivateImmediate()
    {
        Dispose();
        SetActive(true, "cheat");
    }

    public void DeactivateImmediate()
    {
        Dispose();
        SetActive(false, "cheat");
    }

    public void LogStatus()
    {
        // Counts the days only; passing enough levels can end the calendar sooner.
        var left = TimeSpan.FromDays(_settings.ActiveDaysCount) - Age;
        left = left < TimeSpan.Zero ? TimeSpan.Zero : left;
        Log.Info($"#OnboardingCalendar# OnboardingCalendar activation status: {IsActive}."
            + (IsActive ? $" To finish: d{left.Days} h{left.Hours} m{left.Minutes}" : $" Finish date {new DateTime(Save.OnboardingCalendarFinishDateTicks)}"));
    }

    private void UpdateStatus()
    {
        var isBeforeLevel = gameProgressData.PassedLevels.CurrentValue < _settings.ActiveLevelsCount;
        // Whole days count: with a limit of 3, an age of 2 days 23 hours gives 2 and goes on, and
        // 3 full days end it.
        var isBeforeDay = (int)Age.TotalDays < _settings.ActiveDaysCount;
        if (!isBeforeLevel || !isBeforeDay)
        {
            Dispose();
            string[] causes = [isBeforeLevel ? "" : "Trigger level is completed", isBeforeDay ? "" : "Life time is completed"];
            SetActive(false, string.Join(" and ", causes.Where(cause => cause != "")));
        }
        else if (!IsActive)
        {
            // The property hands its current value to a new subscriber at once. Without Skip(1)
            // that would call UpdateStatus again while IsActive is still false, and it would
            // subscribe without end.
            _subscriptions.Add(gameProgressData.PassedLevels.Skip(1).Subscribe(_ => UpdateStatus()));
            _subscriptions.Add(GameTimer.Every(CheckIntervalInSeconds, UpdateStatus, GameTime.Unscaled));
            SetActive(true, "start");
        }
    }

    private void SetActive(bool isActive, string cause)
    {
        IsActive = isActive;
        // Launch rules go by the day on which it ended, which later starts must not move.
        if (isActive)
            Save.OnboardingCalendarFinishDateTicks = 0;
        else if (Save.OnboardingCalendarFinishDateTicks == 0)
            Save.OnboardingCalendarFinishDateTicks = Device.UtcNow.Ticks;
        Log.Info($"#OnboardingCalendar# OnboardingCalendar activation status: {isActive}. Cause {cause}");
    }
}
