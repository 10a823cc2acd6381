using Orvat.Framework.Core;

namespace Orvat.Framework.Gui;

/// <summary>Shows and hides views one after the other.</summary>
public interface IViewSequence
{
    /// <summary>Raised once, when all is done.</summary>
    event Action<ActionTask>? OnElementComplete;

    void Add(IView view, ViewState finalState, Action? onStart = null, Action? onComplete = null);

    void Execute();
}
