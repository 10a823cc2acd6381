using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Loader;
using Orvat.HollinOfUsko.SyncData;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Fetches the list of packs that the configuration names, beside the start.</summary>
public sealed class UpdateManifest : LoaderProcess
{
    private const int Attempts = 3;

    [Inject(Optional = true)] private IAssetsRemoteConfig? _assetsRemoteConfig = null;
    [Inject(Optional = true)] private RemoteLoaderFactory? _remoteLoaderFactory = null;
    [Inject(Optional = true)] private AssetsManifestProvider? _manifests = null;
    [Inject(Optional = true)] private StorageDataManager? _documents = null;

    public override string NameAnalytics => "UpdateManifest";

    public override string Label => "";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        // Like other documents, this one may be the player's own.
        if (_documents?.AssetsManifestJsonData is { } own && own.HasSyncData())
            _manifests?.Take(own.LoadSyncData());
        if (_remoteLoaderFactory is not null && _manifests is { IsCached: false })
            await (_manifests.Updating = Update(_remoteLoaderFactory, _manifests));
        return null;
    }

    private async Task Update(RemoteLoaderFactory factory, AssetsManifestProvider manifests)
    {
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            using var request = factory.CreateManifestRequest(factory.ManifestHash);
            request.TimeoutSeconds = _assetsRemoteConfig?.RequestTimeout ?? 0;
            try
            {
                await request.Send();
                manifests.TryTake(request.Data);
                return;
            }
            catch (WebTransferException exception)
            {
                Log.Info($"#Packs# No list from {request.Url}: {exception.Message}");
            }
        }
    }
}
