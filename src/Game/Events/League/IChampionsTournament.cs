using Nakama;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Nakama;

/// <summary>The league of players who have finished all levels.</summary>
public interface IChampionsTournament : IModule
{
    event Action? OnTournamentBecomeInactive;

    /// <summary>The league ran when the level was loaded.</summary>
    bool WasTournamentActiveOnLastLevelLoad { get; }

    bool IsActive { get; }

    /// <summary>The league ran at least once.</summary>
    bool HasStarted { get; }

    bool NeedShowLeaderboardTutorial { get; }

    /// <summary>The level that the league plays now, if any. Once a level's goals are reached it is the one after it.</summary>
    ILevelAssetData? CurrentTournamentLevelAsset { get; }

    int Scores { get; }

    int Rank { get; }

    /// <summary>From where the next level's window opens, for its event.</summary>
    string LevelStartOpenFrom { get; set; }

    void FinishChampionsTournament();

    /// <summary>Ends when the window has closed.</summary>
    Task ShowChampionsTournamentWindow(OfferWindowAnalyticsData metaData, LayersId layersId, bool isModalView);

    /// <summary>Shows the lobby, and the window after it if wanted.</summary>
    void StartLobbyLogic(Action? onComplete, bool needShowTournamentWindow);

    void CompleteLeaderboardTutorial();

    /// <summary>From now on the league begins by itself when the player has done all quests.</summary>
    void SubscribeToMainGameStageUpdate();
}

/// <summary>The player's place in the champions' league, and the leaderboard as last fetched.</summary>
public interface IChampionsTournamentSavesPart
{
    /// <summary>The application's version when the player first took part.</summary>
    string FirstStartVersion { get; set; }

    bool HasStarted { get; set; }

    bool IsActive { get; set; }

    int Scores { get; set; }

    /// <summary>Place in the tournament's own series of levels.</summary>
    int CurrentLevel { get; set; }

    string LeaderboardId { get; set; }

    string CurrentUserId { get; set; }

    bool WasTournamentStartCutsceneShown { get; set; }

    bool IsBanned { get; set; }

    int LastTrainedUserPlace { get; set; }

    /// <summary>Sorted, and with the player in it. The entries are good until the next sorting.</summary>
    List<GlobalLeaderBoardUserData> GetLastTrainedUsersData();

    /// <summary>Takes what the server has told, in its order. Without the user of each record all stays as it was.</summary>
    void SetLastTrainedUsersData(IEnumerable<IApiLeaderboardRecord> records, IApiUsers? recordListTopUsers);

    /// <summary>Puts the player in with the present score, the highest score first, and numbers the places anew.</summary>
    void SortLastTrainedUsersData();
}
