using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>Launches the quests of side characters.</summary>
public interface ISideCharacterQuestsLauncher
{
    IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById { get; }

    bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest);

    bool IsQuestPlaying();

    bool IsSideQuestReadyToLaunch(int characterId, string sideQuestId);
}
