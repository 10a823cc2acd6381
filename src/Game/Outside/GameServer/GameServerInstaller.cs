/*
 * Binds the game's server into the container through BindNakama, which gets the authored reference
 * to the resources asset.
 */
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Nakama;

public sealed class GameServerInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<NakamaResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindNakama(_resources);
}
