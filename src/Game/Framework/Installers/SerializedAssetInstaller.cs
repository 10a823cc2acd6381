namespace Orvat.Framework.Loader.Impl;

/// <summary>An installer that is a data asset, so that several contexts can share it.</summary>
public abstract class SerializedAssetInstaller : DataAsset, IContextInstaller, IAfterLoading
{
    [Inject]
    protected Container Container { get; private set; } = null!;

    public virtual bool IsEnabled => true;

    public abstract void InstallBindings();

    void IAfterLoading.AfterLoading() => OnAfterDeserialize();

    protected virtual void OnAfterDeserialize()
    {
    }
}
