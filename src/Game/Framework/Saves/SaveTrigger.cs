/*
 * Lists the reasons that travel with the save signals. The numbers are explicit, so reordering the
 * members doesn't change them.
 */
namespace Orvat.Framework.Saves;

/// <summary>Why the game is being saved.</summary>
public enum SaveTrigger
{
    ApplicationQuit = 0,
    ApplicationUnfocus = 1,
    SceneUnload = 2,
    M3SessionEnd = 3,
    Purchase = 4,
    DeleteAccount = 5,
    UskanBingo = 6,
    Juusko = 7,
    StarsChallenge = 8,
    FinishedEvent = 9,
    ArcheryArena = 10,
    SideCharacterQuests = 11,
}
