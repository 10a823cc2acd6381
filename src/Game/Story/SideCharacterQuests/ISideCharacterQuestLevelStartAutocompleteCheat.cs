namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>Lets testers win the levels of side characters without playing them.</summary>
public interface ISideCharacterQuestLevelStartAutocompleteCheat
{
    bool IsEnabled { get; }

    Task TryAutocompleteAfterLevelStartConfirmAsync(ISideCharacterQuest sideCharacterQuest);
}
