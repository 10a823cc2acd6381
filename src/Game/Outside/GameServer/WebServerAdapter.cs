using Nakama;
using Orvat.Framework.Http;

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
        using var request = new HttpRequest(uri.AbsoluteUri, new HttpMethod(method));
        request.SetTimeouts(updateTimeout: 0, timeoutSec);
        if (body is not null)
            request.AddBody(body, "application/json");
        foreach (var (name, value) in headers)
            request.AddHeader(name, value);
        var transfer = request.Request;
        Logger.InfoFormat("Send: method='{0}', uri='{1}', body='{2}'", method, uri, body is null ? "" : System.Text.Encoding.UTF8.GetString(body));
        if (ApplicationEvents.IsQuitting)
        {
            transfer.TimeoutSeconds = MostSecondsWhileQuitting;
            transfer.SendAndWait();
        }
        else
        {
            await request.TrySend(userCancelToken ?? CancellationToken.None);
        }
        Logger.InfoFormat("Received: uri='{0}', status={1}, contents='{2}'", uri, transfer.ResponseCode, transfer.Text);
        return transfer switch
        {
            { Error: null } => transfer.Text,
            { ResponseCode: > 0 } => throw ServerErrors.Read(transfer.ResponseCode, transfer.Text),
            _ => throw new WebTransferException(transfer.Error, 0),
        };
    }
}
