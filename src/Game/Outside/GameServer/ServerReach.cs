using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>The own server is always there, another one as soon as there is any network.</summary>
public sealed class ServerReach(INakamaRemoteConfig remoteConfig) : IServerReach
{
    private bool _wasAvailable = true;

    public event Action? OnInternetStatusRestored;

    public InternetStates States =>
        remoteConfig.IsServerShared() && Device.Reachability == NetworkReachability.None && !remoteConfig.IsServerOnThisComputer()
            ? InternetStates.NotAvailableInternet | InternetStates.NotReachable
            : InternetStates.AvailableInternet | InternetStates.ReachableViaLocalAreaNetwork;

    public Task<InternetStates> CheckAsync(CancellationToken cancellation = default)
    {
        var states = States;
        var isAvailable = states.HasFlag(InternetStates.AvailableInternet);
        var isRestored = isAvailable && !_wasAvailable;
        _wasAvailable = isAvailable;
        if (isRestored)
            OnInternetStatusRestored?.Invoke();
        return Task.FromResult(states);
    }
}
