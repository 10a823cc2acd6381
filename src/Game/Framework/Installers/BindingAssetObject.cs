using Orvat.Framework.Assets;

namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds a data asset, loaded when it is first needed.</summary>
public sealed class BindingAssetObject : BaseBinding
{
    [Authored] private AssetReference<DataAsset> _assetObject = new();

    public override void InstallBindings() => container.BindAll(Type).ToMethod(_ =>
        container.Resolve<IAssets>().GetAsset(_assetObject) ?? throw new InvalidOperationException($"Scriptable object {Type} not found"));
}
