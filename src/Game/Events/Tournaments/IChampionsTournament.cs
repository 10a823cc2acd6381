using Orvat.DeveVudodad.LevelsChart;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>The league of players who have finished all levels.</summary>
public interface IChampionsTournament
{
    bool IsActive { get; }

    /// <summary>The league ran when the level was loaded.</summary>
    bool IsActiveOnLastLevelLoad { get; }

    /// <summary>The level that the league plays now, if any.</summary>
    ILevelAssetData? CurrentTournamentLevelAsset { get; }
}
