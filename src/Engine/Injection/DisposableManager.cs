namespace Engine.Injection;

/// <summary>
/// Makes all disposable services of its container when it is made itself, because some do their work by being there,
/// and ends them in reverse order.
/// </summary>
public sealed class DisposableManager
{
    private readonly Container _container;
    private bool _isDisposed;
    private bool _isLateDisposed;

    public DisposableManager(Container container)
    {
        _container = container;
        container.MakeOwn<IDisposable>();
        container.MakeOwn<ILateDisposable>();
    }

    public void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        foreach (var service in Enumerable.Reverse(_container.MadeOwn<IDisposable>()))
            Guarded.Run(service.Dispose);
    }

    public void LateDispose()
    {
        if (_isLateDisposed)
            return;
        _isLateDisposed = true;
        foreach (var service in Enumerable.Reverse(_container.MadeOwn<ILateDisposable>()))
            Guarded.Run(service.LateDispose);
    }
}
