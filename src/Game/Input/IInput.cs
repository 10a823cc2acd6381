namespace Orvat.Framework.InputModule;

/// <summary>Who may take input, and how the screen lies.</summary>
public interface IInput
{
    event Action<int, int> OnScreenResolutionChange;

    bool IsInputDisabled { get; }
}
