namespace Orvat.DeveVudodad.Characters;

public interface ICharactersAttitudeSave
{
    /// <summary>What the characters think of the player; those without entry do not care. The saved map itself.</summary>
    IDictionary<int, int> AttitudeById { get; }
}

/// <summary>How long the player stays with dialogues, which tells whether the story is read.</summary>
public interface INarrativeUserSave
{
    bool WasNarrativeUserSignalSent { get; set; }

    /// <summary>To be set by whoever saves the date.</summary>
    bool WasFirstSessionStartDateSaved { get; set; }

    void SaveDialogStepTime(int seconds);

    /// <summary>In seconds; 0 without any.</summary>
    float GetMedianTimeForAllDialogs();

    void ClearDialogsStepTimes();

    void SaveFirstSessionStartDate(DateTime date);

    DateTime GetFirstSessionStartDate();
}
