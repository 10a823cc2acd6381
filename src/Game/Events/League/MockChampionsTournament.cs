using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>Stands in while there is no league.</summary>
public sealed class MockChampionsTournament : IChampionsTournament
{
    public event Action? OnTournamentBecomeInactive { add { } remove { } }

    public bool WasTournamentActiveOnLastLevelLoad => false;

    public bool IsActive => false;

    public bool HasStarted => false;

    public bool NeedShowLeaderboardTutorial => false;

    public ILevelAssetData? CurrentTournamentLevelAsset => null;

    public int Scores => 0;

    public int Rank => 0;

    public string LevelStartOpenFrom { get; set; } = "";

    public void FinishChampionsTournament()
    {
    }

    public Task ShowChampionsTournamentWindow(OfferWindowAnalyticsData metaData, LayersId layersId, bool isModalView) => Task.CompletedTask;

    public void StartLobbyLogic(Action? onComplete, bool needShowTournamentWindow) => onComplete?.Invoke();

    public void CompleteLeaderboardTutorial()
    {
    }

    public void SubscribeToMainGameStageUpdate()
    {
    }
}
