namespace Orvat.Framework.Gui.Impl;

/// <inheritdoc/>
public class ViewResolvePromise : IViewResolvePromise
{
    /// <summary>Set once the view exists.</summary>
    public ViewWrapper? ViewWrapper { get; set; }

    public bool TrySetResult() => ViewWrapper is not null && ViewWrapper.TrySetResult();
}
