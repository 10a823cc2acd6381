namespace Orvat.Framework.Gui;

/// <summary>A view that tells when its opening begins and when it is over.</summary>
public interface ITrackingOpenProcessView : IInitializableView
{
    event Action? OnOpenProcessStarted;

    event Action? OnOpenProcessFinished;
}
