namespace Orvat.Framework.Gui;

/// <summary>A part of a window that comes and goes in its own way.</summary>
public interface IAnimatedView
{
    ValueTask Show();

    ValueTask Hide();

    void InstantShow();

    void InstantHide();

    /// <summary>Ends the wait for a running animation.</summary>
    void DisableView();
}
