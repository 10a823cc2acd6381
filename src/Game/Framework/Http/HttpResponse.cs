using System.Net;

namespace Orvat.Framework.Http;

public sealed class HttpResponse : Response, IHttpResponse
{
    public HttpResponse(string? error, HttpStatusCode statusCode, string url, string? content) : base(error, statusCode, url, content)
    {
    }

    public HttpResponse(HttpStatusCode statusCode, string url, string? content) : base(statusCode, url, content)
    {
    }
}

public sealed class HttpResponse<T> : Response, IHttpResponse<T>
{
    public HttpResponse(HttpStatusCode statusCode, string url, string? content, T data) : base(statusCode, url, content) => Data = data;

    public HttpResponse(HttpStatusCode statusCode, string url, string? content) : base(statusCode, url, content)
    {
    }

    public HttpResponse(string? error, HttpStatusCode statusCode, string url, string? content) : base(error, statusCode, url, content)
    {
    }

    public T? Data { get; set; }
}
