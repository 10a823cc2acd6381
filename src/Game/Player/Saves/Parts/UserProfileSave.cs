using Orvat.DeveVudodad.UserAvatars;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class UserProfileSave : IUserProfileSavePart, ISavesPart
{
    public int CollectedUskanCupScore
    {
        get => CollectedWeeklyTournamentsScore;
        set => CollectedWeeklyTournamentsScore = value;
    }

    public int UskanCupsWins
    {
        get => WeeklyTournamentWins;
        set => WeeklyTournamentWins = value;
    }

    public bool WasUskanCupFinished
    {
        get => WasWeeklyTournamentFinished;
        set => WasWeeklyTournamentFinished = value;
    }

    public void AddAvatarInUnlocked(string avatarId)
    {
        ReadyForUnlockAvatars.Remove(avatarId);
        UnlockedAvatars.AddOnce(avatarId);
    }

    public void AddAvatarReadyForUnlock(string avatarId) => ReadyForUnlockAvatars.AddOnce(avatarId);

    public bool IsAvatarUnlocked(string avatarId) => UnlockedAvatars.Contains(avatarId);

    public bool IsAvatarReadyForUnlock(string avatarId) => ReadyForUnlockAvatars.Contains(avatarId);

    public IEnumerable<string> GetUnlockedAndReadyForUnlockAvatars() => [.. UnlockedAvatars, .. ReadyForUnlockAvatars];

    public IEnumerable<string> GetReadyForUnlockAvatars() => ReadyForUnlockAvatars;

    public void AddCompletedEvent(string name) => CompletedEvents.AddOnce(name);

    public bool WasEventCompleted(string name) => CompletedEvents.Contains(name);
}
