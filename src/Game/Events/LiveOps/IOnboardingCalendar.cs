using Newtonsoft.Json;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>The first days of a new player.</summary>
public interface IOnboardingCalendar
{
    bool IsActive { get; }
}

public interface IOnboardingCalendarCheat
{
    bool IsActive { get; }

    void ActivateImmediate();

    void DeactivateImmediate();

    void LogStatus();
}

public interface IOnboardingCalendarRemoteConfig
{
    bool IsOnboardingCalendarEnable { get; }
}

public sealed class OnboardingCalendarConfig : DataAsset
{
    [Authored] private DocumentReference<OnboardingCalendarSettings> _onboardingCalendarSettings = new();

    public DocumentReference<OnboardingCalendarSettings> OnboardingCalendarSettings => _onboardingCalendarSettings;
}

/// <summary>How long it lasts at most, in days since the first start and in won levels.</summary>
public sealed record OnboardingCalendarSettings
{
    [JsonProperty("_activeDaysCount")]
    public int ActiveDaysCount { get; init; }

    [JsonProperty("_activeLevelsCount")]
    public int ActiveLevelsCount { get; init; }
}
