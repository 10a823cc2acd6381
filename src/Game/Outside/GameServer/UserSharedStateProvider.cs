namespace Orvat.DeveVudodad.Nakama.Impl;

public sealed class UserSharedStateProvider(INakamaModule nakamaModule) : IUserSharedStateProvider, IInitializable, IDisposable
{
    private readonly CancellationTokenSource _cts = new();
    private string? _cachedPassThroughJson;

    public event Action<string>? Received;

    public void Initialize()
    {
        if (nakamaModule.Account.Exist)
            Fetch().Forget();
        else
            nakamaModule.Account.OnGetAccount += OnGetAccount;
    }

    public string? GetForDlgWelcome()
    {
        var json = _cachedPassThroughJson;
        _cachedPassThroughJson = null;
        return json;
    }

    public void Dispose()
    {
        nakamaModule.Account.OnGetAccount -= OnGetAccount;
        _cts.Cancel();
    }

    private void OnGetAccount()
    {
        nakamaModule.Account.OnGetAccount -= OnGetAccount;
        Fetch().Forget();
    }

    private async Task Fetch()
    {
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
