namespace Orvat.DeveVudodad.Quests;

public static class QuestsPreferences
{
    /// <summary>A quest that the next start makes available, for tests; -1 for none.</summary>
    public static int OverrideQuestId
    {
        get => Preferences.GetInt(nameof(OverrideQuestId), -1);
        set => Preferences.Set(nameof(OverrideQuestId), value);
    }
}
