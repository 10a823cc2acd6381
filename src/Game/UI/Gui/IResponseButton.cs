namespace Orvat.Framework.Gui;

/// <summary>A button that takes its time to answer a tap.</summary>
public interface IResponseButton
{
    event Action? ResponseStarted;

    event Action? ResponseFinished;

    /// <summary>Whether the button can be tapped.</summary>
    bool ResponseState { get; set; }
}
