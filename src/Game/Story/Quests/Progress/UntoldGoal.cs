using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.GameProgress;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>A goal that the player has reached, but closed the game before its end was over: that comes at the next start, also if it was the story's last.</summary>
public sealed class UntoldGoal(
    QuestMaker maker, QuestsDataProvider questsData, QuestCutscenes cutscenes, ChaptersController chapters, ICutScenesSavesPart saves, ICity city, ICharactersControlMechanism characters)
{
    /// <summary>What the goal builds is built once more.</summary>
    public void Tell()
    {
        if (saves.GoalToTell is not { } untold)
            return;
        if (maker.TryCreate(untold.QuestId) is not { } quest || quest.GetGoalWithId(untold.GoalId) is not { } goal)
        {
            saves.GoalToTell = null;
            return;
        }
        maker.ReadProgress(quest);
        cutscenes.AddCompletion(quest, goal);
        if (quest.IsCompleted())
            chapters.TellAgain(quest.Id);
        if (questsData.GetQuestDataById(quest.Id) is not { } data)
            return;
        IProgressTrigger[] triggers = [.. data.Goals[goal.Id].Triggers, .. quest.IsCompleted() ? data.ProgressTriggers : []];
        characters.WaitAgain(triggers);
        foreach (var trigger in triggers)
            if (trigger is UpgradeCityObjectQuestTrigger built)
                city.BuildAgain(built.TransmittedId);
            else if (trigger is RemoveCityObjectTrigger taken)
                city.TakeAwayAgain(taken.TransmittedId);
    }
}
