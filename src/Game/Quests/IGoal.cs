namespace Orvat.DeveVudodad.Quests;

/// <summary>A step of a quest, done by winning levels.</summary>
public interface IGoal;
