using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

public sealed class QuestStateTests
{
    private readonly QuestState _quests = new();

    [Fact]
    public void AGoalAdvancesOnlyInAnAvailableQuest()
    {
        _quests.AddAvailableQuest(5);
        _quests.IncreaseProgressForQuestGoal(5, 1);
        _quests.IncreaseProgressForQuestGoal(5, 1);
        _quests.AddAvailableQuest(5);
        Assert.Equal(2, _quests.GetProgressForQuestGoal(5, 1));
        Assert.Equal(0, _quests.GetProgressForQuestGoal(5, 2));

        Assert.Throws<KeyNotFoundException>(() => _quests.IncreaseProgressForQuestGoal(6, 1));
        Assert.Equal([5], _quests.GetAllAvailableQuestsIds());
    }

    [Fact]
    public void ACompletedQuestLeavesWithItsDataAndIsCountedOnce()
    {
        Assert.Equal(-1, _quests.LastCompletedQuestId);
        _quests.AddAvailableQuest(5);
        _quests.AddAvailableQuest(6);
        _quests.SetProgressForQuestGoal(5, 1, 3);

        Assert.True(_quests.TryCompleteQuest(5, [1, 2]));
        Assert.False(_quests.TryCompleteQuest(5, [8]));

        Assert.Equal([1, 2, 5], _quests.LastCompletedQuests);
        Assert.Equal(5, _quests.LastCompletedQuestId);
        Assert.Equal(1, _quests.CompletedQuestCounter);
        Assert.Equal(0, _quests.GetProgressForQuestGoal(5, 1));
    }

    [Fact]
    public void TheQuestsHandedOverMayBeWorkedOutFromTheState()
    {
        _quests.AddAvailableQuest(5);
        _quests.AddAvailableQuest(6);

        _quests.TryCompleteQuest(5, _quests.GetAllAvailableQuestsIds().Concat(_quests.LastCompletedQuests));

        Assert.Equal([5, 6, 5], _quests.LastCompletedQuests);
    }

    [Fact]
    public void FailsAreCountedFromTheFirstLook()
    {
        Assert.Equal(0, _quests.GetFailsForGoal(4));
        Assert.False(_quests.IsGoalsFailsListEmpty);
        _quests.AddFailForGoal(4);
        _quests.AddFailForGoal(9);
        Assert.Equal([1, 1], [_quests.GetFailsForGoal(4), _quests.GetFailsForGoal(9)]);
    }

    [Fact]
    public void AMissingQuestIsReportedAndStartsNoCutScene()
    {
        using var log = new LogLines();
        _quests.AddAvailableQuest(5);
        _quests.AddAvailableQuest(7);

        Assert.True(_quests.WasCutSceneForGoalShown(9, 1));
        _quests.MarkGoalCutSceneAsShown(9, 1);
        Assert.Equal(0, _quests.GetPlayTime(9));

        Assert.Equal(
            [
                "Trying to read information about quest's cutscene, but quest doesn't exist in a save.",
                "Trying to write information about quest's cutscene, but quest doesn't exist in a save.",
                "Quest 9 not found in AvailableQuests [5, 7]",
            ],
            log.Lines);
    }
}
