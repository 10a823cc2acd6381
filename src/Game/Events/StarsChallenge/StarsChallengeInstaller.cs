using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.StarsChallege;

public sealed class StarsChallengeInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<StarsChallengeResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindStarsChallenge(_resources);
}

public static class StarsChallengeDiContainerExtensions
{
    public static Container BindStarsChallenge(this Container container, IAssetReference<StarsChallengeResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindTokenEvents();
        container.Bind<StarsChallenge>(typeof(StarsChallenge), typeof(IStarsChallenge));
        container.BindLiveOpsAction<StarsChallengeAction>(StarsChallengeAction.ACTION_TYPE_STRING);
        container.BindDailyQuestTask<PassStarsStagesTask>(PassStarsStagesTask.TaskName);
        container.BindWeeklyContestEvent<StarsChallengeWeeklyContestEvent>(StarsChallengeAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<StarsChallengeCheatsPart>();
        return container;
    }
}

public sealed class StarsChallengeWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, IStarsChallenge starsChallenge)
    : LineWeeklyContestEvent(start, signalBus, starsChallenge)
{
    protected override string FromDetailsAnalyticsData => "starry_sky";
}

public sealed class StarsChallengeCheatsPart : BaseCheatsPartGeneric<IStarsChallenge>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
        TokenEventCheats.Amounts.Select(amount => Button("Live Ops/StarsChallenge/Add Stars Challenge Tokens", $"{amount}", () => Module.AddTokens(amount)));
}
