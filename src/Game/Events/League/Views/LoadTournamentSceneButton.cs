using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Leads into the league from a window. There is none as long as the league is closed.</summary>
public sealed class LoadTournamentSceneButton : FrameworkBehaviour<ChampionsTournament>
{
    [Inject] private ChampionsTournament _championsTournament = null!;
    [Inject] private LeagueLobby _lobby = null!;
    [Inject] private IViewStack _viewStack = null!;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        SceneObject.SetActive(_championsTournament.HasStarted);
        SceneObject.RequireComponent<Button>().Clicked += LoadTournamentScene;
    }

    private void LoadTournamentScene()
    {
        _viewStack.Clear();
        _lobby.LoadChampionsTournamentScene(LeagueLobby.DEFAULT_FROM_PARAMETR_FOR_CHAMPIONS_TOURNAMENT_LEVEL_START, false);
    }
}
