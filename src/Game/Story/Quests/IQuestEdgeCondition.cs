namespace Orvat.DeveVudodad.Quests;

/// <summary>Opens the ways through the quests that ask for this condition. Who has none opens nothing.</summary>
public interface IQuestEdgeCondition
{
    string? Condition { get; }
}
