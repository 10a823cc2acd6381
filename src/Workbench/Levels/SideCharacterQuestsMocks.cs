/*
 * Answers every question of a quest launcher as if no side quest existed: nothing is launched,
 * playing or ready, and no event is ever raised.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.SideCharacterQuests;

public sealed class SideCharacterQuestsMocks : ISideCharacterQuestsLauncher
{
    /// <summary>
    /// The empty accessors drop the handler, so subscribing is allowed but keeps no subscriber
    /// alive.
    /// </summary>
    public event Action<int>? OnCharacterBecomeActive { add { } remove { } }

    public event Action<ISideCharacterQuest>? OnSideCharacterQuestLaunched { add { } remove { } }

    public event Action<string>? OnSideCharacterQuestCompleted { add { } remove { } }

    public event Action<string>? OnSideCharacterQuestStageCompleted { add { } remove { } }

    public IReadOnlyDictionary<string, ISideCharacterQuest> LaunchedSideCharacterQuestsById { get; } = new Dictionary<string, ISideCharacterQuest>();

    /// <summary>
    /// Null goes with false here, which is what NotNullWhen(true) lets callers rely on.
    /// </summary>
    public bool TryGetPlayingQuest([NotNullWhen(true)] out ISideCharacterQuest? sideCharacterQuest)
    {
        sideCharacterQuest = null;
        return false;
    }

    public bool IsQuestPlaying() => false;

    public bool IsSideQuestReadyToLaunch(int characterId, string sideQuestId) => false;
}
