using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Lets testers have what avatars are earned with.</summary>
public sealed class UserProfileCheatsPart(ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<AvatarsUnlocker>
{
    private IUserProfileSavePart Save => saveStateProvider.UserProfileSave;

    [CheatsGroup("User profile")]
    public IEnumerable<CheatItem> Counters() =>
    [
        .. Add("Add completed levels", value => Save.CompletedLevelsIncludeAllTournaments += value),
        .. Add("Add first try completed levels", value => Save.FirstTryWins += value),
        .. Add("Add first try completed goals", value => Save.FirstTryGoals += value),
        .. Add("Add completed goals", value => Save.CompletedGoals += value),
        .. Add("Add collected uskan cup score", value => Save.CollectedUskanCupScore += value),
        .. Add("Add collected daily score", value => Save.CollectedDailyTournamentsScore += value),
        .. Add("Add daily wins", value => Save.DailyTournamentWins += value),
        .. Add("Add uskan cups wins", value => Save.UskanCupsWins += value),
        Button("", "Unlock All Avatars", () => Module.UnlockAvatars(needCheckConditions: false)),
    ];

    private IEnumerable<CheatItem> Add(string path, Action<int> add) => new[] { 1, 5, 10, 100, 1000 }.Select(value => Button(path, $"{value}", () =>
    {
        add(value);
        Module.UnlockAvatars(needCheckConditions: true);
    }));
}
