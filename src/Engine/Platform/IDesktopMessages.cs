namespace Engine;

/// <summary>Short messages that the player's desktop shows in a corner, also while the game's window is minimised.</summary>
public interface IDesktopMessages
{
    /// <summary>Whether there is a desktop that shows them. The first question only has it looked for, and answers no.</summary>
    bool IsPossible { get; }

    /// <param name="onClicked">Called on the main thread.</param>
    void Show(string title, string text, Action? onClicked = null);
}

/// <summary>For tests, and for systems that show nothing of a program that isn't installed.</summary>
public sealed class NoDesktopMessages : IDesktopMessages
{
    public bool IsPossible => false;

    public void Show(string title, string text, Action? onClicked)
    {
    }
}
