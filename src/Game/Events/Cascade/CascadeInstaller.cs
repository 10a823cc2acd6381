using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Cascades;

public sealed class CascadeInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<CascadeResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindCascade(_resources);
}

/// <summary>For the scene of a level.</summary>
public sealed class CascadeM3Installer : SerializedAssetInstaller
{
    public override void InstallBindings() => Container.BindCascadeM3();
}
