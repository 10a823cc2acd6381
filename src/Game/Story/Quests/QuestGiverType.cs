namespace Orvat.DeveVudodad.Quests;

public enum QuestGiverType
{
    Undefined = 0,
    CityObject = 1,
    Character = 2,
    TemporaryObject = 3,
}
