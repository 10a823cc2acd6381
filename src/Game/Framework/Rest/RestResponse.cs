/*
 * Reads text, status, bytes, headers and error from a transfer once, in the constructor, so that
 * RestClient can dispose the transfer straight after.
 */
using System.Net;

namespace Orvat.Framework.Rest;

/// <summary>What a finished transfer brought, kept after the transfer is gone.</summary>
public sealed class RestResponse : IRestResponse
{
    public RestResponse(WebTransfer webRequest)
    {
        // An unfinished transfer is refused, as its values would be incomplete.
        if (!webRequest.IsDone)
            throw new InvalidOperationException("The web request is not done");
        Content = webRequest.Text;
        StatusCode = (HttpStatusCode)webRequest.ResponseCode;
        RawBytes = webRequest.Data;
        // The default type is Cookie, which means nothing here: find response headers by name, not
        // by type.
        Headers = [.. webRequest.ResponseHeaders.Select(header => new Parameter(header.Key, header.Value, default))];
        ErrorMessage = webRequest.Error;
    }

    public string Content { get; }

    public HttpStatusCode StatusCode { get; }

    public byte[] RawBytes { get; }

    public IReadOnlyList<Parameter> Headers { get; }

    public string? ErrorMessage { get; }
}
