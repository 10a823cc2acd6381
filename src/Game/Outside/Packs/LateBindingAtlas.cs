using Engine.UI;
using R3;

namespace Orvat.Framework.Assets.Impl;

/// <summary>
/// Brings pictures of packs that are still on their way. Whoever asks for one shows something else until it is there, and is told in the order of asking.
/// </summary>
public sealed class LateBindingAtlas(IAssets assets, IBundlesLoaderProvider bundles, AssetsRuntimeProvider assetsProvider) : IInitializable, IDisposable
{
    private readonly CompositeDisposable _subscriptions = [];
    private readonly Dictionary<string, Queue<Action<Sprite>>> _bindings = [];
    private readonly Dictionary<string, Sprite> _atlasses = [];

    public void Initialize() => Sprite.AtlasRequested = RequestAtlas;

    public void Dispose()
    {
        if (Sprite.AtlasRequested == RequestAtlas)
            Sprite.AtlasRequested = null;
        _subscriptions.Dispose();
        _bindings.Clear();
        _atlasses.Clear();
    }

    /// <param name="tag">The picture's id.</param>
    public void RequestAtlas(string tag, Action<Sprite> callback)
    {
        if (!_bindings.TryGetValue(tag, out var waiting))
        {
            _bindings[tag] = waiting = new Queue<Action<Sprite>>();
            _subscriptions.Add(assets.GetAssetAvailableFlag(tag).Subscribe(isAvailable => Follow(tag, isAvailable)));
            if (bundles.GetBundlesLoaderByAssetId(tag) is { IsLoaded: false })
                Fetch(tag).Forget();
        }
        if (_atlasses.TryGetValue(tag, out var atlas))
            callback(atlas);
        else
            waiting.Enqueue(callback);
    }

    private void Follow(string tag, bool isAvailable)
    {
        if (!isAvailable || assets.GetAsset<Sprite>(tag) is not { } atlas)
        {
            _atlasses.Remove(tag);
            return;
        }
        _atlasses[tag] = atlas;
        while (_bindings[tag].TryDequeue(out var callback))
            callback(atlas);
    }

    /// <summary>The pack stays as long as this does: somebody shows its pictures.</summary>
    private async Task Fetch(string tag)
    {
        try
        {
            await assetsProvider.CreateAssetLoadingProcess<Sprite>(tag, isWeakReference: false).LoadAsync();
        }
        catch (Exception exception) when (AssetsModule.IsFailedFetch(exception))
        {
            Log.Info($"#Packs# The picture '{tag}' doesn't come: {exception.Message}");
        }
    }
}

/// <summary>Shows a pack's picture in place of the one beside it, as soon as it is there.</summary>
public sealed class LatePicture : Component
{
    [Authored] private string _sprite = "";

    protected override void OnStart() => Sprite.Request(_sprite, sprite =>
    {
        if (!IsDestroyed)
            GetComponent<Image>()?.Sprite = sprite;
    });
}
