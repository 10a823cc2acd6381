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
        Logger.InfoFormat(
            body is null ? "Send: method='{0}', uri='{1}'" : "Send: method='{0}', uri='{1}', body='{2}'", method, uri,
            body is null ? "" : System.Text.Encoding.UTF8.GetString(body));
        if (ApplicationEvents.IsQuitting)
        {
            transfer.TimeoutSeconds = MostSecondsWhileQuitting;
            transfer.SendAndWait();
        }
        else
        {
            await request.TrySend(userCancelToken ?? CancellationToken.None);
        }
        if (transfer.Error is null)
        {
            Logger.InfoFormat("Received: status=OK, uri='{0}' contents='{1}'", uri, transfer.Text);
            return transfer.Text;
        }
        var refusal = ServerErrors.Read(transfer.ResponseCode, transfer.Text);
        Logger.ErrorFormat(
            "Received: status={0}, grpc_status={1}, contents='{2}'", refusal.StatusCode, refusal.GrpcStatusCode,
            transfer.ResponseCode > 0 ? transfer.Text : transfer.Error);
        throw transfer.ResponseCode > 0 ? refusal : new WebTransferException(transfer.Error, 0);
    }
}
