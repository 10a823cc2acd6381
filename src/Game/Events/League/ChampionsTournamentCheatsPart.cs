using System.Globalization;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Lets testers see the end of the league's series, and places that take weeks to reach.</summary>
public sealed class ChampionsTournamentCheatsPart(
    INakamaClient nakamaClient, ChampionsTournamentLeaderboard leaderboard, ISaveStateProvider saveStateProvider, IMatch3Module match3Module, IAssets assets,
    ChampionsTournamentLevelsProvider levelsProvider, LeagueSeries series)
    : BaseCheatsPartGeneric<ChampionsTournament>
{
    private const string Category = "Live Ops/Champions Tournament";
    private const string Tag = "#ChampionsTournamentCheatsPart#";
    private const int HighestFakeScore = 100;

    private IChampionsTournamentSavesPart Save => saveStateProvider.ChampionsTournamentSave;

    [Cheat]
    public IEnumerable<CheatItem> Entries() => [Button(Category, "Log Champions Tournament Levels", LogLevels)];

    [CheatsGroup($"{Category}/Set levels limitation")]
    public IEnumerable<CheatItem> Limitations() =>
    [
        .. Buttons([5, 15, 100], limitation => series.InitTournamentLevelsAsync(limitation).Forget()),
        Field<int>("", "ChangeCount", limitation => series.InitTournamentLevelsAsync(limitation).Forget()),
        Button("", "Get all levels", () => series.InitTournamentLevelsAsync().Forget()),
    ];

    [CheatsGroup($"{Category}/Add Fake Players")]
    public IEnumerable<CheatItem> FakePlayers() => Buttons([1, 5, 10, 100, 1000], amount => AddFakePlayers(amount).Forget());

    [CheatsGroup($"{Category}/Add Scores")]
    public IEnumerable<CheatItem> Scores() =>
    [
        .. Buttons([1, 5, 10, 100, 1000, -1, -5, -10, -100, -1000], AddScores),
        Field<int>("", "ChangeCount", AddScores),
    ];

    private static IEnumerable<CheatItem> Buttons(int[] values, Action<int> action) =>
        values.Select(value => Button("", value.ToString(CultureInfo.InvariantCulture), () => action(value)));

    private void LogLevels()
    {
        if (series.TournamentLevels.Count == 0)
            Log.Exception(new InvalidOperationException($"{Tag}ChampionsTournament module has no TournamentLevels yet"));
        else
            Log.Info(
                $"{Tag}TournamentLevels, {series.TournamentLevels.Count} of the story's {levelsProvider.GetLevelsCountInAllQuests()}:\n"
                + string.Join('\n', series.TournamentLevels.Select(level => level.Name)));
    }

    private async Task AddFakePlayers(int amount)
    {
        if (!Module.IsActive)
        {
            Log.Error("Can't add user when the tournament is disabled");
            return;
        }
        if (Save.LeaderboardId.Length == 0)
        {
            Log.Error("Leaderboard id is null");
            return;
        }
        for (var i = 0; i < amount; i++)
        {
            var player = await nakamaClient.NativeClient.AuthenticateDeviceAsync($"{Guid.NewGuid()}", username: null, create: true);
            await nakamaClient.NativeClient.WriteLeaderboardRecordAsync(player, Save.LeaderboardId, Randomness.Looks.Next(HighestFakeScore));
        }
        await leaderboard.UpdateRecordList();
    }

    /// <summary>In the lobby the next level is another one then, too.</summary>
    private void AddScores(int scores) => series.SetScoreByCheat(scores, () =>
    {
        if (!match3Module.IsMatchThreeOpened() || series.CurrentTournamentLevelAsset is not { } level)
            return;
        match3Module.CurrentLevelAsset = assets.GetAsset(level.AssetReference);
        match3Module.IsStartLevelOnMatch3SceneInitializationBlocked = true;
    }).Forget();
}
