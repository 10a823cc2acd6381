using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.HollinOfUsko.Nakama.Impl;

public sealed class LeagueInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<ChampionsTournamentResourcesProvider> _resources = new();
    [Authored] private AssetReference<ChampionsTournamentTriggersConfig> _triggers = new();
    [Authored] private AssetReference<ChampionsTournamentLevelsConfig> _levels = new();

    public override void InstallBindings()
    {
        Container.BindAsset(_resources);
        Container.BindAsset(_triggers);
        Container.BindAsset(_levels);
        Container.Bind<ChampionsTournamentLevelsProvider>();
        Container.BindAll<ChampionsTournamentLeaderboard>();
        Container.BindAll<LeagueSeries>();
        Container.BindAll<LeagueLobby>();
        Container.Bind<LeagueStory>();
        Container.Bind<LeagueInCity>();
        Container.BindAll<ChampionsTournament>();
        Container.BindTournaments();
        Container.BindLiveOpsAction<DailyTournamentAction>(DailyTournamentAction.ACTION_TYPE_STRING);
        Container.BindCheatsPart<ChampionsTournamentCheatsPart>();
        Container.BindCheatsPart<DailyTournamentCheatsPart>();
    }
}

public sealed class DailyTournamentCheatsPart(ILiveOpsActionLauncher launcher) : RaceCheatsPart<DailyTournamentAction>(launcher, "Daily Tournament");
