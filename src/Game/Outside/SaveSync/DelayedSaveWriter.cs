namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Writes at once, or some seconds after the last wish.</summary>
public sealed class DelayedSaveWriter(ISaveSyncConfig config, Func<CancellationToken, Task> write) : IDisposable
{
    private const string Tag = "#DelayedSaveWriter# ";

    private CancellationTokenSource? _waiting;

    public void StartDelayedSave()
    {
        Dispose();
        _waiting = new CancellationTokenSource();
        WriteLater(_waiting.Token).Forget();
    }

    public void ForceSave()
    {
        Dispose();
        Write().Forget();
    }

    public void Dispose()
    {
        _waiting?.Cancel();
        _waiting = null;
    }

    private async Task WriteLater(CancellationToken cancellation)
    {
        Log.Info($"{Tag}Starting delayed save timer for {config.TimeoutForDelayedSync} seconds");
        try
        {
            await Wait.Seconds(config.TimeoutForDelayedSync, cancellation: cancellation);
        }
        catch (OperationCanceledException)
        {
            Log.Info($"{Tag}Delayed save was cancelled");
            return;
        }
        Log.Info($"{Tag}Delayed save timer expired, executing save");
        await Write();
    }

    private async Task Write()
    {
        try
        {
            await write(CancellationToken.None);
            Log.Info($"{Tag}Save executed successfully");
        }
        catch (Exception exception)
        {
            Log.Exception(new InvalidOperationException($"{Tag}Error during save execution", exception));
        }
    }
}
