using System.Net;

namespace Orvat.Framework.Http;

/// <summary>Whether a transfer succeeded, before anybody reads what it brought.</summary>
public sealed class HttpResult : Response
{
    public HttpResult(HttpStatusCode statusCode, bool isEmptyError = false) : base(statusCode)
    {
        if (IsError)
        {
            ErrorMessage = $"Response failed with status: {statusCode}";
        }
        else if (isEmptyError)
        {
            IsError = true;
            ErrorMessage = "Response has empty body";
        }
    }
}
