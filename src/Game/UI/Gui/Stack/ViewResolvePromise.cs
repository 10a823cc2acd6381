namespace Orvat.Framework.Gui.Impl;

/// <inheritdoc/>
public class ViewResolvePromise : IViewResolvePromise
{
    /// <summary>Set once the view exists.</summary>
    public ViewWrapper? ViewWrapper { get; set; }

    public bool TrySetResult() => ViewWrapper is not null && ViewWrapper.TrySetResult();
}

/// <inheritdoc cref="IViewResolvePromise{T}"/>
public sealed class ViewResolvePromise<T> : ViewResolvePromise, IViewResolvePromise<T>
{
    private bool _hasResult;

    public T? Result { get; private set; }

    public bool TrySetResult(T value)
    {
        if (_hasResult || ViewWrapper is not { IsForDestruction: false })
            return false;
        Result = value;
        _hasResult = true;
        return TrySetResult();
    }
}
