namespace Orvat.Framework.Gui;

/// <summary>With this a window ends the call that opened it.</summary>
public interface IViewResolvePromise
{
    /// <summary>Closes the window; false when it is closing already.</summary>
    bool TrySetResult();
}
