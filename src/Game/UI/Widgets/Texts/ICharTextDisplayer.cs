namespace Orvat.Framework.Gui;

/// <summary>A text that is written out before the player's eyes.</summary>
public interface ICharTextDisplayer
{
    bool IsAllTextShowing { get; }

    void ShowAllText();

    /// <summary>Begins to write a text; one that is there already stays as it is.</summary>
    void DisplayText(string text);

    void SetText(string text);
}
