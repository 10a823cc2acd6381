using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>Stands in while there is no server to reach.</summary>
public sealed class MockServerReach : IServerReach
{
    public event Action? OnInternetStatusRestored { add { } remove { } }

    public InternetStates States => InternetStates.NotAvailableInternet | InternetStates.NotReachable;

    public Task<InternetStates> CheckAsync(CancellationToken cancellation = default) => Task.FromResult(States);
}
