using Orvat.DeveVudodad.LevelsChart;

namespace Orvat.HollinOfUsko.Nakama;

public sealed class MockChampionsTournament : IChampionsTournament
{
    public bool IsActive => false;

    public bool IsActiveOnLastLevelLoad => false;

    public ILevelAssetData? CurrentTournamentLevelAsset => null;
}
