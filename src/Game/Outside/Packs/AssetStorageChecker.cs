namespace Orvat.Framework.Assets.Impl;

/// <summary>Waits until a server with packs answers again.</summary>
public sealed class AssetStorageChecker(RemoteLoaderFactory remoteLoaderFactory)
{
    /// <param name="timeout">Seconds for an answer, and between a failure and the next question.</param>
    public async Task WaitConnection(int timeout)
    {
        try
        {
            await WaitConnectionInternal(timeout);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            await Wait.Seconds(timeout);
        }
    }

    private async Task WaitConnectionInternal(int timeout)
    {
        while (!await IsAnswering(timeout))
            await Wait.Seconds(timeout);
    }

    private async Task<bool> IsAnswering(int timeout)
    {
        using var request = remoteLoaderFactory.CreateManifestHashRequest();
        request.TimeoutSeconds = timeout;
        try
        {
            await request.Send();
            return true;
        }
        catch (WebTransferException)
        {
            return false;
        }
    }
}
