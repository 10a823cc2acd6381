using Orvat.Framework.Assets;
using R3;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Keeps the sound banks in memory whose assets are there.</summary>
internal sealed class BankLoading(SoundResourcesProvider? resources, IAssets assets) : IDisposable
{
    /// <summary>A bank that is gone for a moment only, as while scenes change, stays in memory.</summary>
    private static readonly TimeSpan UNLOAD_BANK_DELAY = TimeSpan.FromSeconds(2.1);

    private readonly Dictionary<string, string> _assetMap = [];
    private readonly Dictionary<string, IDisposable> _pendingUnloads = [];
    private readonly CompositeDisposable _disposables = new();
    private bool _wasBanksInitializationStartedOnce;

    private IReadOnlyList<IAssetReference<TextAsset>> Banks => resources?.Banks ?? [];

    /// <summary>Loads what is there, then follows what comes and goes. Only the first call does anything.</summary>
    public async Task InitializeBanksAsync()
    {
        if (_wasBanksInitializationStartedOnce)
            return;
        _wasBanksInitializationStartedOnce = true;
        await Task.WhenAll(Banks.Where(bank => assets.GetAssetAvailableFlag(bank.AssetId).CurrentValue).Select(LoadAsync));
        foreach (var bank in Banks)
            _disposables.Add(assets.GetAssetAvailableFlag(bank.AssetId).Subscribe(isAvailable => Follow(bank, isAvailable)));
    }

    public void Dispose()
    {
        _disposables.Dispose();
        foreach (var unload in _pendingUnloads.Values)
            unload.Dispose();
        _pendingUnloads.Clear();
    }

    private async Task LoadAsync(IAssetReference<TextAsset> reference)
    {
        if (_assetMap.ContainsKey(reference.AssetId) || assets.GetAsset(reference) is not { } bank)
            return;
        _assetMap[reference.AssetId] = bank.Name;
        try
        {
            await SoundBanks.LoadAsync(bank);
        }
        catch
        {
            _assetMap.Remove(reference.AssetId);
            throw;
        }
        assets.UnloadAsset(bank);
    }

    private void Follow(IAssetReference<TextAsset> reference, bool isAvailable)
    {
        if (isAvailable)
            Load(reference);
        else if (_assetMap.TryGetValue(reference.AssetId, out var name))
            UnloadLater(name, reference.AssetId);
    }

    private void Load(IAssetReference<TextAsset> reference)
    {
        if (_assetMap.TryGetValue(reference.AssetId, out var name))
        {
            if (_pendingUnloads.Remove(name, out var unload))
                unload.Dispose();
            return;
        }
        if (assets.GetAsset(reference) is not { } bank)
            return;
        SoundBanks.Load(bank);
        _assetMap[reference.AssetId] = bank.Name;
        assets.UnloadAsset(bank);
    }

    private void UnloadLater(string name, string assetId)
    {
        if (_pendingUnloads.Remove(name, out var former))
            former.Dispose();
        _pendingUnloads[name] = Observable.Timer(UNLOAD_BANK_DELAY).Subscribe(_ =>
        {
            SoundBanks.Unload(name);
            _assetMap.Remove(assetId);
            _pendingUnloads.Remove(name);
        });
    }
}
