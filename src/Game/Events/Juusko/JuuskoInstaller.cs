using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LiveOps.Impl.Analytics;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.Juusko;

public sealed class JuuskoInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<JuuskoResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindJuusko(_resources);
}

public static class JuuskoDiContainerExtensions
{
    public static Container BindJuusko(this Container container, IAssetReference<JuuskoResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindTokenEvents();
        container.Bind<JuuskoModel>(typeof(JuuskoModel), typeof(IJuuskoModel), typeof(IJuuskoModelCheats));
        container.Bind<IJuuskoDice>().To<JuuskoDice>();
        container.Bind<IRandomJuuskoSector>().To<RandomJuuskoSector>();
        container.Bind<IJuuskoSectorActivity>().To<PointsJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<CrystalsJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<FreeMovesJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<RocketJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<PrisonJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<ChestJuuskoSectorActivity>();
        container.Bind<IJuuskoSectorActivity>().To<RandomJuuskoSectorActivity>();
        container.BindLiveOpsAction<JuuskoAction>(JuuskoAction.ACTION_TYPE_STRING);
        container.BindWeeklyContestEvent<JuuskoWeeklyContestEvent>(JuuskoAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<JuuskoCheatsPart>();
        container.BindJuuskoEvents();
        return container;
    }
}

public sealed class JuuskoCheatsPart(LiveOpsActionsLauncher launcher, IRandomJuuskoSector randomSector) : BaseCheatsPartGeneric<IJuuskoModelCheats>
{
    private const string Category = "Live Ops/Juusko";

    private static readonly int[] Points = [10, 50, 100, 1000, 5000, 10000, -10, -50, -100, -1000, -5000, -10000];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. TokenEventCheats.Amounts.Select(amount => Button($"{Category}/Add Juusko Tokens", $"{amount}", () => Module.AddTokens(amount))),
        .. Points.Select(points => Button($"{Category}/Add Juusko Points", $"{points}", () => Module.AddPoints(points))),
        Button(Category, "Force Finish Current Step", () => Module.ForceFinishCurrentStep()),
    ];

    /// <summary>Each kind once, by its first place among all.</summary>
    [CheatsGroup($"{Category}/Override Next Random Sector", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> RandomSectors()
    {
        if (launcher.GetLaunchedLiveOpsAction<JuuskoAction>() is not { Balance: { } balance })
            yield break;
        var types = randomSector.GetSectorTypesFromConfig(balance);
        foreach (var type in types.Distinct())
        {
            var index = types.ToList().IndexOf(type);
            yield return Button("", $"{type.Type} {type.Count} {type.Condition}", () => randomSector.OverrideNextValue(index));
        }
    }
}
