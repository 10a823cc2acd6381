namespace Orvat.Framework.Gui;

/// <summary>What a quest does when a view is loaded or unloaded. An added quest and an active one count as the same.</summary>
public enum TriggerType
{
    Complete = 0,
    Add = 1,
    CurrentActive = 2,
}
