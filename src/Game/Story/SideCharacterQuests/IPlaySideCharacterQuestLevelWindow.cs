namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>A window about a level of a side character's quest.</summary>
public interface IPlaySideCharacterQuestLevelWindow
{
    ISideCharacterQuest? SideCharacterQuest { get; }
}
