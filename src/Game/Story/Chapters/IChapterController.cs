namespace Orvat.DeveVudodad.Quests;

/// <summary>Knows the chapters of the story.</summary>
public interface IChapterController
{
    /// <summary>From 1; -1 for a quest that no chapter has.</summary>
    int GetChapterNumberByQuestId(int questId);

    /// <summary>The player will be told of the new chapter.</summary>
    /// <param name="isDelayed">It opens a while after the last one was completed.</param>
    void AddNewChapterDialogEvent(bool isDelayed);
}
