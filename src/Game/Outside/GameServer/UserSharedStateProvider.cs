using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class UserSharedStateProvider(INakamaModule nakamaModule, IServerReach serverReach) : IUserSharedStateProvider, IInitializable, IDisposable
{
    private readonly CancellationTokenSource _cts = new();
    private string? _cachedPassThroughJson;

    public event Action<string>? Received;

    public void Initialize() => WaitAndFetch().Forget();

    public string? GetForDlgWelcome()
    {
        var json = _cachedPassThroughJson;
        _cachedPassThroughJson = null;
        return json;
    }

    public void Dispose() => _cts.Cancel();

    private async Task WaitAndFetch()
    {
        while (!nakamaModule.IsAuthenticated)
        {
            if (serverReach.States.HasFlag(InternetStates.NotAvailableInternet))
                return;
            await Wait.NextUpdate();
            if (_cts.IsCancellationRequested)
                return;
        }
        var result = await nakamaModule.ClientApi.GetUserSharedStateAsync(_cts.Token);
        if (_cts.IsCancellationRequested)
            return;
        if (result.Failure)
        {
            Log.Info($"#UserSharedStateProvider# - {result.Message}");
            return;
        }
        _cachedPassThroughJson = result.Data;
        Received?.Invoke(result.Data);
    }
}
