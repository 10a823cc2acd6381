using System.Net;

namespace Orvat.Framework.Http;

public interface IHttpRequest;

public interface IHttpResponse
{
    bool IsError { get; }

    string? ErrorMessage { get; }

    string Url { get; }

    /// <summary>0 when no answer came.</summary>
    HttpStatusCode StatusCode { get; }

    string? Content { get; }
}

public interface IHttpResponse<out T> : IHttpResponse
{
    T? Data { get; }
}
