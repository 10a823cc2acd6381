using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

public sealed class WeeklyContestInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<WeeklyContestResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindWeeklyContest(_resources);
}

public static class WeeklyContestDiContainerExtansions
{
    public static Container BindWeeklyContest(this Container container, IAssetReference<WeeklyContestResourcesProvider> resources)
    {
        container.BindTournaments();
        container.BindAsset(resources);
        container.Bind<WeeklyContestModel>(typeof(WeeklyContestModel), typeof(IWeeklyContestModel), typeof(IWeeklyContestModelCheats));
        container.Bind<ChallengeFactory>();
        container.Bind<WeeklyContestEventsFactory>();
        container.Bind<WeeklyContestServices>();
        container.BindAll<CompletedLevelsCounter>().Later();
        container.BindLiveOpsAction<WeeklyContestAction>(WeeklyContestAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<WeeklyContestCheatsPart>();
        container.DeclareSignal<OnWeeklyContestActivityValueGet>(mayBeUnheard: true);
        container.BindSignal<OnWeeklyContestActivityValueGet, TokenChangeReporter>(
            (reporter, gain) => reporter.ReportGain(gain.EntryType, gain.Count, gain.From, gain.FromDetails));
        return container;
    }

    /// <summary>Makes a task of the contest of what happens in another event.</summary>
    /// <param name="eventName">As the calendar calls its type.</param>
    public static void BindWeeklyContestEvent<TEvent>(this Container container, string eventName) where TEvent : IEvent =>
        container.Bind<WeeklyContestEventKind>().ToMethod(services => new WeeklyContestEventKind(eventName, start => services.Instantiate<TEvent>(start)));
}

/// <summary>A task of the contest came further.</summary>
/// <param name="Count">By how much; not what it paid.</param>
public sealed record OnWeeklyContestActivityValueGet(int Count, string EntryType, string From, string FromDetails);
