namespace Orvat.Framework;

/// <summary>Asks a known address whether it answers.</summary>
public sealed class InternetStatus(IInternetStatusRemoteConfig remoteConfig) : IInternetStatus
{
    private const string VALID_RESPONSE = "ok";
    private const string Tag = "#InternetStatus# ";

    /// <summary>There while a check runs, and holds off others.</summary>
    private WebTransfer? _runningWebRequest;

    public event Action? OnInternetStatusRestored;

    public InternetStates States { get; private set; } = InternetStates.None;

    public async Task<InternetStates> CheckAsync(CancellationToken cancellation = default)
    {
        if (_runningWebRequest is null)
            return await Check(cancellation);
        await Wait.While(() => _runningWebRequest is not null, cancellation);
        return States;
    }

    private async Task<InternetStates> Check(CancellationToken cancellation)
    {
        var previous = States;
        States = Device.Reachability switch
        {
            NetworkReachability.None => InternetStates.NotReachable | InternetStates.NotAvailableInternet,
            NetworkReachability.Carrier => InternetStates.ReachableViaCarrierDataNetwork | await Probe(cancellation),
            NetworkReachability.Local => InternetStates.ReachableViaLocalAreaNetwork | await Probe(cancellation),
            var unknown => throw new ArgumentOutOfRangeException($"Unknown value NetworkReachability: {unknown}", innerException: null),
        };
        if (previous != InternetStates.None && !previous.HasFlag(InternetStates.AvailableInternet) && States.HasFlag(InternetStates.AvailableInternet))
            OnInternetStatusRestored?.Invoke();
        return States;
    }

    private async Task<InternetStates> Probe(CancellationToken cancellation)
    {
        // Without anybody to ask, a network has to do.
        if (remoteConfig.Url.Length == 0)
            return InternetStates.AvailableInternet;
        using var request = new WebTransfer("GET", remoteConfig.Url) { TimeoutSeconds = remoteConfig.Timeout };
        _runningWebRequest = request;
        try
        {
            await request.Send(cancellation);
            if (request.Text.Length == 0)
                Log.Info($"{Tag}The request completed successfully, but the response returned empty");
            return Availability(request.Text.Equals(VALID_RESPONSE, StringComparison.OrdinalIgnoreCase));
        }
        catch (OperationCanceledException)
        {
            return Availability(States.HasFlag(InternetStates.AvailableInternet));
        }
        catch (WebTransferException exception)
        {
            Log.Info(Tag + exception.Message);
            return Availability(false);
        }
        finally
        {
            _runningWebRequest = null;
        }
    }

    private static InternetStates Availability(bool isAvailable) =>
        isAvailable ? InternetStates.AvailableInternet : InternetStates.NotAvailableInternet;
}
