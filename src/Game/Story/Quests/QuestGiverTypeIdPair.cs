namespace Orvat.DeveVudodad.Quests;

/// <summary>Who offers quest goals: a kind of giver and its id among them.</summary>
public readonly record struct QuestGiverTypeIdPair(QuestGiverType Type, int Id);
