using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LiveOps.Impl.Analytics;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<UskanBingoResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindUskanBingo(_resources);
}

public static class UskanBingoDiContainerExtensions
{
    public static Container BindUskanBingo(this Container container, IAssetReference<UskanBingoResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindTokenEvents();
        container.Bind<UskanBingo>(typeof(UskanBingo), typeof(IUskanBingo));
        container.BindLiveOpsAction<UskanBingoAction>(UskanBingoAction.ACTION_TYPE_STRING);
        container.BindDailyQuestTask<BingoMatchesTask>(BingoMatchesTask.TaskName);
        container.BindWeeklyContestEvent<UskanBingoWeeklyContestEvent>(UskanBingoAction.ACTION_TYPE_STRING);
        container.BindCheatsPart<UskanBingoCheatsPart>();
        container.BindUskanBingoEvents();
        return container;
    }
}

public sealed class UskanBingoCheatsPart : BaseCheatsPartGeneric<IUskanBingo>
{
    private const string Category = "Live Ops/Uskan Bingo";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. TokenEventCheats.Amounts.Select(amount => Button($"{Category}/Add Uskan Bingo Tokens", $"{amount}", () => Module.AddTokens(amount))),
        Button(Category, "Force Finish Current Step", Module.ForceFinishCurrentStep),
    ];
}
