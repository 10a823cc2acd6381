using System.Net;

namespace Orvat.Framework.Http;

public abstract class Response
{
    protected Response(string? error, HttpStatusCode statusCode, string url, string? content) : this(statusCode, url, content)
    {
        IsError = true;
        ErrorMessage = error;
    }

    protected Response(HttpStatusCode statusCode, string url, string? content)
    {
        StatusCode = statusCode;
        Url = url;
        Content = content;
    }

    /// <summary>Every status but those of success is an error.</summary>
    protected Response(HttpStatusCode statusCode)
    {
        StatusCode = statusCode;
        IsError = (int)statusCode is < 200 or > 299;
    }

    public bool IsError { get; protected init; }

    public string? ErrorMessage { get; protected init; }

    public string Url { get; } = "";

    public HttpStatusCode StatusCode { get; }

    public string? Content { get; }
}
