using Nakama;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Asks a server over the network.</summary>
public sealed class WebServerAdapter : IHttpAdapter
{
    private const int MostSecondsWhileQuitting = 2;

    /// <summary>Set by the client.</summary>
    public ILogger Logger { get; set; } = null!;

    public TransientExceptionDelegate TransientExceptionDelegate => exception => exception is WebTransferException or ApiResponseException { StatusCode: >= 500 };

    public async Task<string> SendAsync(
        string method, Uri uri, IDictionary<string, string> headers, byte[]? body, int timeoutSec, CancellationToken? userCancelToken)
    {
        using var transfer = new WebTransfer(method, uri.AbsoluteUri) { Body = body, ContentType = "application/json", TimeoutSeconds = timeoutSec };
        foreach (var (name, value) in headers)
            transfer.Headers[name] = value;
        Logger.InfoFormat("Send: method='{0}', uri='{1}', body='{2}'", method, uri, body is null ? "" : System.Text.Encoding.UTF8.GetString(body));
        if (ApplicationEvents.IsQuitting)
        {
            transfer.TimeoutSeconds = MostSecondsWhileQuitting;
            transfer.SendAndWait();
        }
        else
        {
            await SendQuietly(transfer, userCancelToken ?? CancellationToken.None);
        }
        Logger.InfoFormat("Received: status={0}, contents='{1}'", transfer.ResponseCode, transfer.Text);
        return transfer switch
        {
            { Error: null } => transfer.Text,
            { ResponseCode: > 0 } => throw ServerErrors.Read(transfer.ResponseCode, transfer.Text),
            _ => throw new WebTransferException(transfer.Error, 0),
        };
    }

    private static async Task SendQuietly(WebTransfer transfer, CancellationToken cancellation)
    {
        try
        {
            await transfer.Send(cancellation);
        }
        catch (WebTransferException)
        {
            // An error's text is read by whoever sent it.
        }
    }
}
