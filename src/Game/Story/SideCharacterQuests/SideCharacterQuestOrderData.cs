/*
 * Pairs the id of a side story with the id of the quest that triggers it, and offers both for
 * reading only.
 */
namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>Says after which quest a side story begins.</summary>
public sealed class SideCharacterQuestOrderData(string sideCharacterQuestId, int triggerQuestId)
{
    [Authored] private string _sideCharacterQuestId = sideCharacterQuestId;
    [Authored] private int _triggerQuestId = triggerQuestId;

    public string SideCharacterQuestId => _sideCharacterQuestId;

    public int TriggerQuestId => _triggerQuestId;
}
