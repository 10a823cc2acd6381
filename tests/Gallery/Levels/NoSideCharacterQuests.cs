/*
 * Reports that no side quest is launched, playing or ready to launch.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.SideCharacterQuests;

namespace Gallery.Levels;

internal sealed class NoSideCharacterQuests : ISideCharacterQuestsLauncher
{
    public IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById { get; } = new Dictionary<string, ISideCharacterQuest>();

    /// <summary>
    /// False goes with a null quest, as the attribute lets callers rely on a quest only after true.
    /// </summary>
    public bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest)
    {
        sideCharacterQuest = null;
        return false;
    }

    public bool IsQuestPlaying() => false;

    public bool IsSideQuestReadyToLaunch(int characterId, string sideQuestId) => false;
}
