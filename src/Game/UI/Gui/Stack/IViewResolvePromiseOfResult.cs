namespace Orvat.Framework.Gui;

/// <inheritdoc/>
public interface IViewResolvePromise<in T> : IViewResolvePromise
{
    /// <summary>Closes the window with an answer; false, and no answer, when it is closing already.</summary>
    bool TrySetResult(T value);
}
