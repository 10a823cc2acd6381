/*
 * Gives a quest's id and the list of its goals.
 */
namespace Orvat.DeveVudodad.Quests;

public interface IQuest
{
    int Id { get; }

    IReadOnlyList<IGoal> GetGoals();
}
