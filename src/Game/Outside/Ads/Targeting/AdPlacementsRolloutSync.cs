using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.SaveSync;
using Orvat.DeveVudodad.SaveSync.Impl;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Writes down what the server says about the newer places for ads, also into a game that comes from the server.</summary>
public sealed class AdPlacementsRolloutSync(IUserSharedStateProvider userSharedState, ISaveStateProvider saveStateProvider) : ISyncAction, IInitializable, IDisposable
{
    private string? _lastReceived;

    public void Initialize() => userSharedState.Received += OnReceived;

    public void Dispose() => userSharedState.Received -= OnReceived;

    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        if (!isUsedLocalSave)
            AdPlacementsRollout.ApplyUserSharedState(_lastReceived, remoteState.AdPlacementsRolloutSave ??= new AdPlacementsRolloutSave());
    }

    private void OnReceived(string json)
    {
        _lastReceived = json;
        AdPlacementsRollout.ApplyUserSharedState(json, saveStateProvider.AdPlacementsRolloutSave);
    }
}
