namespace Orvat.Framework.Gui.Impl;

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
