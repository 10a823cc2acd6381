using Orvat.DeveVudodad.GameProgress;

namespace Orvat.DeveVudodad.Quests;

/// <summary>A goal as far as it changes the world.</summary>
public interface IQuestGoalData
{
    int StoryPointId { get; }

    IReadOnlyList<IProgressTrigger> Triggers { get; }
}
