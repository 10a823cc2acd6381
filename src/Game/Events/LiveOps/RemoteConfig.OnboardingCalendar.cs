/*
 * Only a remote value of true lets OnboardingCalendar start; anything else leaves it off.
 */
using Orvat.DeveVudodad.LiveOps;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class RemoteConfig : IOnboardingCalendarRemoteConfig
{
    bool IOnboardingCalendarRemoteConfig.IsOnboardingCalendarEnable => IsOnboardingCalendarEnabled == true;
}
