/*
 * Reports that no tournament is active, now or at the last level load.
 */
using Orvat.DeveVudodad.LevelsChart;
using Orvat.HollinOfUsko.Nakama;

namespace Gallery.Levels;

internal sealed class NoChampionsTournament : IChampionsTournament
{
    public bool IsActive => false;

    public bool IsActiveOnLastLevelLoad => false;

    public ILevelAssetData? CurrentTournamentLevelAsset => null;
}
