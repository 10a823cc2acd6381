using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LineEvents;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.PuppetShow;

public sealed class PuppetShowInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<PuppetShowResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindPuppetShow(_resources);
}

public static class PuppetShowDiContainerExtensions
{
    public static Container BindPuppetShow(this Container container, IAssetReference<PuppetShowResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindTokenEvents();
        container.Bind<PuppetShow>(typeof(PuppetShow), typeof(IPuppetShow));
        container.BindLiveOpsAction<PuppetShowAction>(PuppetShowAction.ACTION_TYPE_STRING);
        container.BindWeeklyContestEvent<PuppetShowWeeklyContestEvent>(PuppetShowAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<PuppetShowCheatsPart>();
        return container;
    }
}

public sealed class PuppetShowWeeklyContestEvent(ContestEventStart start, SignalBus signalBus, IPuppetShow puppetShow)
    : LineWeeklyContestEvent(start, signalBus, puppetShow)
{
    protected override string FromDetailsAnalyticsData => "puppet_show";
}

public sealed class PuppetShowCheatsPart : BaseCheatsPartGeneric<IPuppetShow>
{
    private const string Category = "Live Ops/PuppetShow";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. TokenEventCheats.Amounts.Select(amount => Button($"{Category}/Add Tickets", $"{amount}", () => Module.AddTokens(amount))),
        Field<int>(Category, "Add so many tickets", Module.AddTokens),
    ];
}
