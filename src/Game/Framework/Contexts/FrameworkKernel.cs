namespace Orvat.Framework.Loader.Impl;

public sealed class FrameworkKernel : IKernel
{
    [Inject(Local = true)] private InitializableManager _initializableManager = null!;
    [Inject(Local = true)] private DisposableManager _disposablesManager = null!;
    private bool _isInitiated;

    public bool IsInitiated => _isInitiated;

    public void Initialize()
    {
        if (_isInitiated)
            return;
        _isInitiated = true;
        _initializableManager.Initialize();
    }

    public void Dispose()
    {
        _disposablesManager.Dispose();
        _disposablesManager.LateDispose();
    }
}
