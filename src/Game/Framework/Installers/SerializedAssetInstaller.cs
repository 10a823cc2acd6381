namespace Orvat.Framework.Loader.Impl;

/// <summary>An installer that is a data asset. Beside what its class binds, its file may name bindings of its own, such as a part of the save.</summary>
public abstract class SerializedAssetInstaller : DataAsset, IContextInstaller, IAfterLoading
{
    [Authored(ItemEnding = "")] private IBinding[] _bindings = [];

    [Inject]
    protected Container Container { get; private set; } = null!;

    public virtual bool IsEnabled => true;

    public virtual void InstallBindings()
    {
    }

    void IContextInstaller.InstallBindings()
    {
        foreach (var binding in _bindings)
        {
            Container.Inject(binding);
            binding.InstallBindings();
        }
        InstallBindings();
        // The asset outlives the scene, whose services would stay with it.
        Container = null!;
    }

    void IAfterLoading.AfterLoading() => OnAfterDeserialize();

    protected virtual void OnAfterDeserialize()
    {
    }
}
