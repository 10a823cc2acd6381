namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Binds what all events and offers share. Each of them brings an installer of its own.</summary>
public sealed class LiveOpsInstaller : ContextInstaller
{
    [Authored] private LiveOpsResourcesData _resources = null!;
    [Authored] private OnboardingCalendarConfig _onboardingCalendar = null!;

    public override void InstallBindings() => Container.BindLiveOps(_resources, _onboardingCalendar);
}
