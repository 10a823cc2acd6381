namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The lesson about the tasks of the day, for the window that it leads into.</summary>
public interface IDailyQuestTutorial
{
    /// <summary>With the number of a step that the player has seen.</summary>
    event Action<int>? OnTutorialStepComplete;

    void InvokeTutorialStepComplete(int stepNumber);
}

/// <inheritdoc/>
public sealed class DailyQuestTutorial : IDailyQuestTutorial
{
    public event Action<int>? OnTutorialStepComplete;

    public void InvokeTutorialStepComplete(int stepNumber) => OnTutorialStepComplete?.Invoke(stepNumber);
}
